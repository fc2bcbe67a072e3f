import { TYPES, type ChatClient, type ChatMessage } from '@/platform/chatClient'
import { readStored } from '@/storage/storage'
import { showBanner } from './banner'
import { openChatRoom } from './notices'
import { isLoggedIn } from './session'

/** Members who come and go, and the like: nobody has written these. */
const NOTES = /Tip|Notice/

/** A banner for what a member writes, unless its chat room is open or muted. */
export async function announceMessage(message: ChatMessage, client: ChatClient) {
  const { from, type, conversationID, groupID, nick, avatar, payload } = message
  const conversation = conversationID || `GROUP${groupID}`
  const isWelcome = () => isLoggedIn() && readStored('imRoomId') !== conversation
  if (!isWelcome() || !from.includes('im_') || NOTES.test(type)) return

  const known = await client.getConversationList([conversation]).catch(() => undefined)
  const { messageRemindType, isPinned = false } = known?.data.conversationList[0] ?? {}
  if (!isWelcome() || messageRemindType === TYPES.MSG_REMIND_ACPT_NOT_NOTE) return
  showBanner({
    title: nick || '通知',
    content: payload.text,
    icon: avatar,
    tapped: () => openChatRoom(conversation, isPinned),
  })
}
