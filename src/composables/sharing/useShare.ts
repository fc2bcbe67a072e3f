import { onShareAppMessage, onShareTimeline } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { config } from '@/config'
import { track, trackOutward } from '@/api/track'
import { fullAddress } from '@/platform/address'
import { copyText } from '@/platform/clipboard'
import { shareMiniProgram, type MiniProgramCard } from '@/platform/wechat'
import { pause } from '@/utils/time'

/** Where the share went: 1 to a chat, 4 to moments. */
type Reach = 1 | 4
type Channel = '分享好友' | '图片'

interface Options {
  /** The page's name in events. */
  name: string
  /** What the events tell besides. */
  about?: () => object
  card: () => MiniProgramCard
  /** What differs on the card that the member sends from the share sheet. */
  friendCard?: () => Partial<MiniProgramCard>
  /** The card's own picture, '' when there is none. */
  picture?: () => Promise<string>
  /** Notes which way of sharing was chosen. */
  onShare: (channel: Channel, details?: { sharing_type: Reach }) => void
  /** Notes a share to moments beyond its event. */
  onMoments?: () => void
}

const CLOSING_MS = 400

/** A page of this app as a link that any browser opens. */
export const webLink = (path: string) => `${fullAddress(config.WEB_URL)}#${path}`

/** True once WeChat has the card; nobody learns whether it was sent on. Without WeChat the user gets the link to pass on. */
export async function sendCard(card: MiniProgramCard) {
  const { state } = await shareMiniProgram(card)
  if (state === 'unavailable') await copyText(webLink(card.path))
  return state === 'done'
}

/** The share sheet's state and ways, and the cards that the platform asks the page for. */
export function useShare(options: Options) {
  const { name, about, card, friendCard, picture = async () => '', onShare, onMoments } = options
  const choosing = ref(false)
  const poster = ref(false)
  const triggered = (sharing_type: Reach) => track({ event_name: 'trigger_sharing', page_name: name, sharing_type, ...about?.() })

  onShareAppMessage(async () => {
    trackOutward('分享微信好友', 'share=2')
    triggered(1)
    choosing.value = false
    await pause(CLOSING_MS)
    onShare('分享好友', { sharing_type: 1 })
    return { ...card(), imageUrl: await picture() }
  })
  onShareTimeline(() => {
    triggered(4)
    onMoments?.()
    const { title, path } = card()
    return { title, query: path.split('?')[1] }
  })

  return {
    choosing,
    poster,
    async toFriend() {
      choosing.value = false
      onShare('分享好友')
      triggered(1)
      const sent = { ...card(), ...friendCard?.() }
      await sendCard({ ...sent, imageUrl: (await picture()) || config.SHARE_PICTURE })
    },
    toPoster() {
      choosing.value = false
      onShare('图片')
      poster.value = true
    },
  }
}
