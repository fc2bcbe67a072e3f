import { TYPES } from '@/platform/chatClient'
import { askChat } from './chat'

/** Makes another member a friend, whom this one may give a name. Resolves to the service's code, 0 when they are friends now. */
export async function befriend(to: string, remark = '') {
  const { code } = await askChat((chat) =>
    chat.addFriend({ to, source: 'AddSource_Type_Web', remark, groupName: '好友', wording: '', type: TYPES.SNS_ADD_TYPE_BOTH }),
  )
  return code
}
