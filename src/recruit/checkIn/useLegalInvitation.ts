import { api } from '@/api'
import { quietly } from '@/api/failure'
import { useShare } from '@/composables/sharing/useShare'
import { imageUrl } from '@/utils/images'

interface Options {
  /** Id of the company's check-in. */
  company: () => string
  /** Who asks. */
  inviter: () => string
  onInvite?: () => void
}

/** Asks the company's legal person, by a card in a WeChat chat, to agree to the member's hiring for it. */
export function useLegalInvitation({ company, inviter, onInvite = () => {} }: Options) {
  const { toFriend } = useShare({
    name: '法人授权',
    card: () => ({
      title: `您好，您的员工${inviter()}邀请您进行法人授权，授权通过后即可在开启招聘活动`,
      path: `/recruit/authorize/index?positionId=${company()}`,
    }),
    picture: async () => imageUrl('wechat/images/recruit/wxBindCompany.png'),
    onShare() {
      quietly(api.work.update_share_time({ id: company() }))
      onInvite()
    },
  })
  return toFriend
}
