import { webLink } from '@/composables/sharing/useShare'
import { copyText } from '@/platform/clipboard'
import { shareWebPage, type Audience } from '@/platform/wechat'
import { toast } from '@/screen/feedback'
import { imageUrl } from '@/utils/images'

export interface SharedPage {
  /** Its route with the query. */
  address: string
  title: string
  picture?: string
}

/** Sends a page of the app to WeChat; without WeChat its link is copied. Gives what tells the user how it went. */
export async function sharePage(audience: Audience, { address, title, picture }: SharedPage) {
  const href = webLink(address)
  const { state } = await shareWebPage(audience, { title, href, imageUrl: picture && imageUrl(picture) })
  if (state === 'unavailable') await copyText(href)
  return () => {
    if (state === 'failed') toast('分享失败', 2000)
  }
}
