import { computed, ref, shallowReactive } from 'vue'
import { useMallList } from '@/composables/useMallList'
import { useSideLoad } from '@/composables/useSideLoad'
import { mall } from '@/mall/api'
import { countCart } from '@/mall/cart'
import type { VideoGoods, VideoItem } from '@/mall/endpoints/videos'
import { requireMallLogin } from '@/mall/login'
import { useIndexDataStore } from '@/store/indexData'
import { toast } from '@/utils/feedback'
import { goBack, openPage, previousRoute } from '@/utils/navigate'
import { writeStored } from '@/utils/storage'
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

/** The feed of short videos, and all that can be done with one of them, wherever it is drawn. */
export function useFeed(openSheet: (of: SheetOf, video: VideoItem) => void) {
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
    if (open === id && order.value === RECOMMENDED) nextStart = Number(result.recommend.id)
  })

  const isOnward = ref(false)
  const onwardText = computed(() => (isOnward.value ? '关闭自动播放' : '开启自动播放'))

  return {
    order, list, told, isOnward, onwardText, mark, share,
    cartCount: computed(() => useIndexDataStore().cartNum),

    begin({ id, spid }: { id: number; spid: string }) {
      start = nextStart = id
      if (spid) writeStored('spid', spid)
      list.reload()
      countCart()
    },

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
      isOnward.value = !isOnward.value
    },

    likeOnce: (video: VideoItem) => Number(video.is_like) || mark('like', video),
    noteComments: (id: number, count: number) => change(id, () => ({ comment_num: count })),

    showComments(video: VideoItem) {
      writeStored('videoID', video.id)
      writeStored('pinlunNum', video.comment_num)
      openSheet('comments', video)
    },

    showGoods(video: VideoItem) {
      if (!requireMallLogin()) return
      writeStored('videoID', video.id)
      openSheet('goods', video)
    },

    showAuthor: ({ type, relation_id }: VideoItem) =>
      Number(type) ? openPage('pages_d/store/home/index', { id: relation_id }, { how: 'relaunch' }) : openPage(shell, {}, { how: 'relaunch' }),

    leave: () => (previousRoute() ? goBack() : openPage(shell, {}, { how: 'replace' })),
    openPart: (index: number) => openPage(shell, { pageTo: ways[index]!.part }, { how: 'replace' }),
  }
}
