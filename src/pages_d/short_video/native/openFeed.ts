import { effectScope, ref, watch, watchEffect } from 'vue'
import { logins } from '@/app/session'
import { openGoods } from '@/components/mall/goods/openGoods'
import { openPageView } from '@/composables/page/usePageView'
import { describeFailure } from '@/composables/records/describeFailure'
import type { VideoItem } from '@/mall/endpoints/videos'
import { currentRoute, openPage } from '@/navigation/navigate'
import { missPresses } from '@/screen/taps'
import { imageUrl } from '@/utils/images'
import { formatMoney } from '@/utils/money'
import { type Told, useFeed } from '../useFeed'

const SHEET = 'pages_d/short_video/sheet/index'

/** What the phone's own page draws. */
export interface Look {
  order: number
  videos: VideoItem[]
  told: Record<number, Told>
  /** Stands in place of the videos. */
  instead?: { text: string; action?: string; act?: () => void }
  isOnward: boolean
  onwardText: string
  cartCount: number
  /** Neither another page nor another app is in sight. */
  isSeen: boolean
}

/** Whole addresses and amounts, as the page's script knows neither the servers nor how to write a price. */
const drawable = (video: VideoItem): VideoItem => ({
  ...video,
  url: imageUrl(video.url),
  image: imageUrl(video.image),
  author_image: imageUrl(video.author_image),
})
const withGoods = (told: Told): Told => ({
  ...told,
  goods: told.goods && {
    ...told.goods,
    list: told.goods.list?.map((each) => ({ ...each, image: imageUrl(each.image), price: formatMoney(each.price) || '--' })) ?? null,
  },
})

/** The feed for the page that the phone draws itself; `draw` hears of each change. */
export function openFeed(query: { id: number; spid: string }, draw: (look: Look) => void) {
  const scope = effectScope()

  return scope.run(() => {
    const isSeen = ref(true)
    let uncover = () => {}
    const feed = useFeed((of, { id }) => {
      const counted = (count: number) => feed.noteComments(id, count)
      openPage(SHEET, { of, id }, { data: { counted, seen: (seen) => (isSeen.value = seen) } })
      return new Promise<void>((resolve) => (uncover = resolve))
    })

    function insteadOfVideos(): Look['instead'] {
      const { rows, failure, empty, retry } = feed.list
      if (rows.length) return undefined
      if (failure) return describeFailure(failure, retry)
      return { text: empty ? '还没有视频，去看点别的吧～' : '加载中…' }
    }

    const view = openPageView('短视频', 'pages_d/short_video/appSwiper/index')
    feed.begin(query)
    watch(logins, feed.renew)
    watchEffect(() => {
      const told = Object.entries(feed.told).map(([id, each]) => [id, withGoods(each)] as const)
      draw({
        order: feed.order.value,
        videos: feed.list.rows.map(drawable),
        told: Object.fromEntries(told),
        instead: insteadOfVideos(),
        isOnward: feed.isOnward.value,
        onwardText: feed.onwardText.value,
        cartCount: feed.cartCount.value,
        isSeen: isSeen.value,
      })
    })
    return {
      ...feed,
      drawn: view.entered,
      show() {
        isSeen.value = true
        uncover()
        missPresses()
      },
      /** Below a sheet the video goes on; that is a page of its own, and on top only in a moment. */
      hide: () => setTimeout(() => (isSeen.value = currentRoute() === SHEET)),
      openGoods,
      close() {
        view.left()
        scope.stop()
      },
    }
  })!
}

export type NativeFeed = ReturnType<typeof openFeed>
