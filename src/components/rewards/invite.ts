import { webLink } from '@/composables/sharing/useShare'
import { config } from '@/config'
import { copyText } from '@/platform/clipboard'
import { NO_WECHAT, shareMiniProgram, shareWebPage, type MiniProgramCard } from '@/platform/wechat'
import { toast } from '@/screen/feedback'
import { readStored } from '@/storage/storage'
import { imageUrl } from '@/utils/images'

/** Tells the server which share has brought somebody; tasks that invite members send the sharer's role, 1 to 3. */
export const shareKinds = {
  poster: 0,
  groupTask: 6,
  momentsTask: 7,
  friend: 8,
  group: 10,
  moments: 11,
} as const

export type ShareKind = (typeof shareKinds)[keyof typeof shareKinds] | 1 | 2 | 3 | ''

export const INVITATION = 'Velmora网，免费的招聘求职平台'
const momentsPicture = () => imageUrl('wechat/images/common/pyqimage.png')

/** The job board, with who invites to it. */
const invitePath = (kind: ShareKind) => `/pages/workList/index?sharePhone=${readStored('userPhone') ?? ''}&inviter_type=${kind}`

export const inviteCard = (kind: ShareKind, title = INVITATION): MiniProgramCard => ({
  title,
  path: invitePath(kind),
  imageUrl: imageUrl('wechat/images/recruit/indexshare66.png'),
})

/** True once WeChat has the card; nobody learns whether it was sent on. Without WeChat the user gets the link to pass on. */
export async function sendCard(card: MiniProgramCard) {
  const shared = await shareMiniProgram(card)
  if (shared.state === 'unavailable') await copyText(webLink(card.path))
  else if (shared.state === 'failed') console.warn('分享失败:', shared.reason)
  return shared.state === 'done'
}

export async function shareToMoments(kind: ShareKind) {
  const card = { title: INVITATION, href: config.ARTICLE_URL, imageUrl: momentsPicture(), path: invitePath(kind) }
  const shared = await shareWebPage('moments', card)
  if (shared.state === 'unavailable') toast(NO_WECHAT)
  else if (shared.state === 'failed') console.warn('分享失败:', shared.reason)
  return shared.state === 'done'
}

/** The same as the platform asks a page for it. */
export const momentsCard = (kind: ShareKind) => ({
  title: INVITATION,
  imageUrl: momentsPicture(),
  query: `${invitePath(kind).split('?')[1]}&isShare=1`,
})
