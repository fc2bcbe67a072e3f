import { config } from '@/config'
import { NO_WECHAT, shareWebPage, type MiniProgramCard } from '@/platform/wechat'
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

export async function shareToMoments(kind: ShareKind) {
  const card = { title: INVITATION, href: config.ARTICLE_URL, imageUrl: momentsPicture(), path: invitePath(kind) }
  const { state } = await shareWebPage('moments', card)
  if (state === 'unavailable') toast(NO_WECHAT)
  return state === 'done'
}

/** The same as the platform asks a page for it. */
export const momentsCard = (kind: ShareKind) => ({
  title: INVITATION,
  imageUrl: momentsPicture(),
  query: `${invitePath(kind).split('?')[1]}&isShare=1`,
})
