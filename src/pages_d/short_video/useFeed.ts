import { computed, ref, shallowReactive } from 'vue'
import { loadMoreVideos } from '@/components/mall/videos/loadMoreVideos'
import { useMallList } from '@/composables/lists/useMallList'
import { useSideLoad } from '@/composables/records/useSideLoad'
import { mall } from '@/mall/api'
import { countCart } from '@/mall/cart'
import type { VideoGoods, VideoItem } from '@/mall/endpoints/videos'
import { requireMallLogin } from '@/mall/login'
import { goBack, noteTopPage, openPage, previousRoute } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { writeStored } from '@/storage/storage'
import { useMallViewStore } from '@/store/mallView'
import type { SheetOf } from './sheets'
import { useVideoMarks } from './useVideoMarks'
import { ways } from './words'

/** What the server tells of a video beside its entry in the feed. */
export interface Told {
  goods?: VideoGoods
  /** Why it is recommended. */
  reason?: string
}

const RECOMMENDED = 1
const shell = 'pages_c/index_c/index_c'

/**
 * The feed of short videos, and all that can be done with one of them, wherever it is drawn. `openSheet` resolves once
 * its sheet has gone.
 */
export function useFeed(openSheet: (of: SheetOf, video: VideoItem) => Promise<unknown>) {
  const order = ref(RECOMMENDED)
  /** The recommendations began with this video. */
  let start = 0
  /** Chosen again, they begin with this one. */
  let nextStart = 0
  const startOf = (page: number) => (page === 1 && order.value === RECOMMENDED ? start : 0)
  const list = useMallList((paging) => mall.videos.videoList({ ...paging, order_type: order.value, id: startOf(paging.page) }), {
    limit: 6,
    key: ({ id }) => id,
  })
  const { change, mark, share } = useVideoMarks(list)

  const told = shallowReactive<Record<number, Told>>({})
  const tell = (id: number, more: Told) => (told[id] = { ...told[id], ...more })
  let open = 0

  const tellGoods = useSideLoad(async (id: number) => {
    const { result } = await mall.videos.videoProduct({ id })
    if (result) tell(id, { goods: result })
  })
  const tellReason = useSideLoad(async (id: number) => {
    const { result } = await mall.videos.videoInfo({ id })
    if (!result?.recommend) return
    tell(id, { reason: result.recommend.desc })
    if (open === id && order.value === RECOMMENDED) nextStart = result.recommend.id
  })

  const leadsOn = ref(false)
  const onwardText = computed(() => (leadsOn.value ? '关闭自动播放' : '开启自动播放'))
  /** A sheet over a video is about that one. */
  const isCovered = ref(false)

  async function cover(of: SheetOf, video: VideoItem) {
    writeStored('videoID', video.id)
    isCovered.value = true
    await openSheet(of, video)
    isCovered.value = false
  }

  return {
    order,
    list,
    told,
    onwardText,
    mark,
    share,
    isOnward: computed(() => leadsOn.value && !isCovered.value),
    cartCount: computed(() => useMallViewStore().cartNum),

    async begin({ id, spid }: { id: number; spid: string }) {
      start = nextStart = id
      if (spid) writeStored('spid', spid)
      countCart()
      const isOnTop = noteTopPage()
      await list.reload()
      const isGone = id && list.rows.length && !list.rows.some((video) => video.id === id)
      if (isGone && isOnTop()) toast('视频不存在')
    },

    loadMore: () => loadMoreVideos(list),

    renew() {
      list.renew()
      countCart()
    },

    /** Another video has come into sight. */
    turn({ id }: VideoItem) {
      open = id
      tellGoods(id)
      tellReason(id)
    },

    chooseOrder(index: number) {
      order.value = index + 1
      start = nextStart
      list.reload()
    },

    switchOnward() {
      toast(onwardText.value, 3000)
      leadsOn.value = !leadsOn.value
    },

    likeOnce: (video: VideoItem) => video.is_like || mark('like', video),
    noteComments: (id: number, count: number) => change(id, () => ({ comment_num: count })),

    showComments(video: VideoItem) {
      writeStored('pinlunNum', video.comment_num)
      cover('comments', video)
    },

    showGoods: (video: VideoItem) => requireMallLogin() && cover('goods', video),

    showAuthor: ({ type, relation_id }: VideoItem) =>
      type ? openPage('pages_d/store/home/index', { id: relation_id }, { how: 'relaunch' }) : openPage(shell, {}, { how: 'relaunch' }),

    leave: () => (previousRoute() ? goBack() : openPage(shell, {}, { how: 'replace' })),
    openPart: (index: number) => openPage(shell, { pageTo: ways[index]!.part }, { how: 'replace' }),
  }
}
