import { TYPES } from '@/platform/chatClient'
import { askChat } from './chat'

const ADDED = 0

/** Makes another member a friend, whom this one may give a name. Resolves to whether they are friends now: some are asked first. */
export async function befriend(to: string, remark = '') {
  const { code } = await askChat((chat) =>
    chat.addFriend({ to, source: 'AddSource_Type_Web', remark, groupName: '好友', wording: '', type: TYPES.SNS_ADD_TYPE_BOTH }),
  )
  return code === ADDED
}
