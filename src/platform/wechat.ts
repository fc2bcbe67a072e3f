import { config } from '@/config'
import { fitting } from '@/utils/fitting'
import { cardPicture } from './cardPicture'
import { attempt, unavailable, type Outcome } from './outcome'

export interface MiniProgramCard {
  title: string
  /** A page of the mini-program, with its query. */
  path: string
  imageUrl?: string
  summary?: string
}

export interface WebCard {
  title: string
  href: string
  imageUrl?: string
  summary?: string
  /** The page of the mini-program that belongs to it. */
  path?: string
}

export type Audience = 'chat' | 'moments'

const scenes = { chat: 'WXSceneSession', moments: 'WXSceneTimeline' } as const

/** The share service of an installed WeChat. */
async function findWeChat() {
  const services = await new Promise<PlusShareShareService[]>((resolve, reject) => {
    plus.share.getServices(resolve, reject)
  })
  return services.find((service) => String(service.id) === 'weixin' && service.nativeClient !== false)
}

async function withWeChat(use: (service: PlusShareShareService) => unknown): Promise<Outcome> {
  const service = await attempt(findWeChat)
  if (service.state !== 'done') return service
  if (!service.value) return unavailable
  const { value } = service
  return attempt(async () => void (await use(value)))
}

/** What the user is told when there is none. */
export const NO_WECHAT = '请安装微信，请重试'

export const launchMiniProgram = (path: string) =>
  withWeChat((service) => service.launchMiniProgram({ id: config.MINI_PROGRAM_ID, path, type: config.wxType }))

/** Pays an order that the server has made at WeChat. */
export const payInWeChat = (order: object) => withWeChat(() => uni.requestPayment({ provider: 'wxpay', orderInfo: order }))

/** Bytes of a card's texts: with more WeChat doesn't open. */
const longest = { title: 512, summary: 1024 }

/** "done" when WeChat was open: who has sent nothing there comes back in the same way. */
async function share(card: () => UniNamespace.ShareOptions | Promise<UniNamespace.ShareOptions>) {
  const shared = await withWeChat(async () => {
    const { title = '', summary = '', ...rest } = await card()
    const texts = { title: fitting(title, longest.title), summary: fitting(summary, longest.summary) }
    return uni.share({ provider: 'weixin', ...rest, ...texts })
  })
  if (shared.state === 'failed') console.warn('分享失败:', shared.reason)
  return shared
}

const miniProgram = (path: string) => ({
  id: config.MINI_PROGRAM_ID,
  path,
  type: config.wxType,
  webUrl: config.WEB_URL,
})

/** Sends a card to a chat that opens the mini-program. */
export const shareMiniProgram = ({ path, ...card }: MiniProgramCard) =>
  share(() => ({ ...card, type: 5, scene: scenes.chat, miniProgram: miniProgram(path) }))

export const shareWebPage = (audience: Audience, { path, imageUrl, ...card }: WebCard) =>
  share(async () => ({
    ...card,
    imageUrl: await cardPicture(imageUrl),
    type: 0,
    scene: scenes[audience],
    ...(path && { miniProgram: miniProgram(path) }),
  }))

/** Sends a picture file to a chat. */
export const sharePicture = (file: string) => share(() => ({ type: 2, scene: scenes.chat, imageUrl: file }))
