import type { ChatGroup as JoinableGroup } from '@/api/types/messages'
import { PLATFORM_CHAT, type ChatGroup, type Conversation } from '@/platform/chatClient'

/** A row of the chat list: a member, or a group that the user has joined. */
export interface Talk {
  conversationID: string
  isGroup: boolean
  name: string
  /** What a search looks at. */
  searchName: string
  avatar: string
  unread: number
  isPinned: boolean
  /** Unix seconds of the last message. */
  time: number
  line: string
  /** A group where nobody has written yet has no conversation. */
  isEmpty: boolean
}

type LastMessage = Conversation['lastMessage']

const moves: Record<string, string> = { 1: '加入群聊', 2: '退出群聊' }

/** One line for the last message of a conversation. */
export function lineOf(last: LastMessage, isGroup: boolean) {
  if (!last || last.type === 'TIMCustomElem') return ''
  if (last.isRevoked) return '消息已撤回'
  const { type, messageForShow, nick, nameCard, payload } = last
  if (type === 'TIMGroupTipElem') {
    const move = moves[Number(payload?.operationType)]
    return move ? `${messageForShow} ${nick} ${move}` : messageForShow
  }
  const writer = isGroup && (nameCard || nick)
  return (writer ? `${writer}: ` : '') + messageForShow
}

function memberTalk({ conversationID, remark, userProfile, unreadCount, isPinned, lastMessage }: Conversation): Talk {
  const nick = userProfile?.nick ?? ''
  return {
    conversationID,
    isGroup: false,
    name: remark || nick || '用户',
    searchName: nick,
    avatar: userProfile?.avatar ?? '',
    unread: unreadCount,
    isPinned: Boolean(isPinned),
    time: lastMessage?.lastTime ?? 0,
    line: lineOf(lastMessage, false),
    isEmpty: false,
  }
}

function groupTalk(group: ChatGroup, conversation?: Conversation): Talk {
  const last = conversation?.lastMessage ?? group.lastMessage
  return {
    conversationID: `GROUP${group.groupID}`,
    isGroup: true,
    name: group.name,
    searchName: group.name,
    avatar: group.avatar,
    unread: conversation?.unreadCount ?? 0,
    isPinned: conversation?.isPinned ?? false,
    time: last?.lastTime || group.lastInfoTime || 0,
    line: lineOf(last, true),
    isEmpty: !conversation,
  }
}

/**
 * All rows, pinned ones first, then the newest. A group's row comes from the list of joined groups:
 * a conversation whose group is gone has none, a group where nobody has written yet has one.
 */
export function talksOf(conversations: Conversation[], groups: ChatGroup[]): Talk[] {
  const byId = new Map(conversations.map((conversation) => [conversation.conversationID, conversation]))
  const members = conversations.filter(({ type, conversationID }) => type === 'C2C' && conversationID !== PLATFORM_CHAT)
  const talks = [...members.map(memberTalk), ...groups.map((group) => groupTalk(group, byId.get(`GROUP${group.groupID}`)))]
  return talks.sort((a, b) => Number(b.isPinned) - Number(a.isPinned) || b.time - a.time)
}

export const findTalks = (talks: Talk[], words: string) => talks.filter(({ searchName }) => searchName.includes(words))

export const findGroups = (groups: JoinableGroup[], words: string) => groups.filter(({ Name }) => (Name ?? '').includes(words))

/** "2025_03-08 09:30:00" sorts like "2025-03-08 09:30:00". */
const timeText = ({ CreateTime }: JoinableGroup) => (CreateTime ?? '').replace(/_/g, '-')

export const newestFirst = (groups: JoinableGroup[]) => [...groups].sort((a, b) => (timeText(a) < timeText(b) ? 1 : -1))
