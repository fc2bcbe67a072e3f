import { useToggle } from '@/composables/actions/useToggle'
import type { PagedList } from '@/composables/lists/usePagedList'
import { config } from '@/config'
import { mall } from '@/mall/api'
import type { VideoItem } from '@/mall/endpoints/videos'
import { requireMallLogin } from '@/mall/login'
import { fullAddress } from '@/platform/address'
import { NO_WECHAT, shareWebPage } from '@/platform/wechat'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { useMallLoginStore } from '@/store/mallLogin'
import { imageUrl } from '@/utils/images'

type Mark = 'like' | 'collect'

/** Likes, collects and shares videos; each answer goes to the video that was tapped. */
export function useVideoMarks(list: PagedList<VideoItem>) {
  const toggle = useToggle({ renew: list.renew, swipes: true })

  function change(id: number, fields: (video: VideoItem) => Partial<VideoItem>) {
    const video = list.rows.find((row) => row.id === id)
    if (video) list.update((row) => row.id === id, fields(video))
  }

  function mark(type: Mark, { id, ...video }: VideoItem) {
    if (!requireMallLogin()) return
    const show = (on: boolean) =>
      change(id, (row) => ({ [`is_${type}`]: on, [`${type}_num`]: Math.max(0, row[`${type}_num`] + (on ? 1 : -1)) }))
    return toggle(`${type} ${id}`, !video[`is_${type}`], show, () => mall.videos.markeVideo({ type, id }))
  }

  async function share({ id, type_name, desc, image }: VideoItem) {
    const base = fullAddress(config.HTTP_REQUEST_URL).replace(/\/$/, '')
    const href = `${base}/pages_d/short_video/nvueSwiper/index?spid=${useMallLoginStore().uid}&id=${id}`
    const { state } = await withLoading('加载中', () =>
      shareWebPage('chat', { href, title: type_name || '', summary: desc || '', imageUrl: image ? imageUrl(image) : '' }),
    )
    if (state === 'unavailable') toast(NO_WECHAT)
    if (state === 'failed') toast('分享失败', 2000)
    // Guests share, too, and are not counted.
    if (state === 'done' && useMallLoginStore().isLogin) await mall.videos.markeVideo({ type: 'share', id })
  }

  return { change, mark, share }
}
