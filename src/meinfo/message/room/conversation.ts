import type { ChatMessage, SendOptions } from '@/platform/chatClient'

/** A conversation: with one member, or in a group. */
export interface Room {
  /** As the chat service names the conversation from this member's side. */
  conversationID: string
  isGroup: boolean
  /** The other member's user id, or the group's id: where messages go. */
  id: string
}

export function roomOf(conversationID: string): Room | undefined {
  const [, kind, id] = /^(C2C|GROUP)(.+)$/.exec(conversationID) ?? []
  return id ? { conversationID, isGroup: kind === 'GROUP', id } : undefined
}

const DISSOLVED = 5

const isSystemNotice = ({ type }: ChatMessage) => type === 'TIMGroupSystemNoticeElem'

export const isDissolution = (message: ChatMessage) => isSystemNotice(message) && Number(message.payload.operationType) === DISSOLVED

/** The service's notices about a group may come in a conversation of their own. */
export const belongsTo = ({ conversationID, id }: Room, message: ChatMessage) =>
  message.conversationID === conversationID || (isSystemNotice(message) && message.payload.groupProfile?.groupID === id)

/** Leads whoever taps the notice on their phone into this conversation, as it is named from their side. */
export function pushInfo({ isGroup, id }: Room, ownId: string): SendOptions {
  const pageId = isGroup ? `GROUP${id}` : `C2C${ownId}`
  const extension = JSON.stringify({ url: `/meinfo/message/room/room?pageId=${pageId}` })
  return { offlinePushInfo: { androidInfo: { OPPOChannelID: '' }, extension } }
}
