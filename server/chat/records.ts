import { db } from '../core/db'
import { administrator, type ChatGroup, markOf, roomKey, type RoomKind, type StoredMessage, userIdOf } from './messageData'

// How members, messages, conversations and groups look from one member's side.

export function profileOf(userID: string) {
  if (userID === administrator) return { userID, nick: '系统通知', avatar: '/images/wechat/images/logo.png' }
  const member = db.members.find((each) => userIdOf(each) === userID)
  return { userID, nick: member?.nickname ?? '', avatar: member?.member_avatar ?? '' }
}

const remarkKey = (userID: string, other: string) => `${userID} ${other}`

/** The name that a member gave another. */
export const remarkOf = (userID: string, other: string) => db.remarks.get(remarkKey(userID, other)) ?? ''

export const setRemark = (userID: string, other: string, remark: string) => db.remarks.set(remarkKey(userID, other), remark)

export const findGroup = (groupID: string) => db.groups.find((group) => group.groupID === groupID)

/** A conversation id names the room from one member's side: "C2C" and the peer, or "GROUP" and the group. */
export function roomOf(userID: string, conversationID: string) {
  const kind: RoomKind = conversationID.startsWith('GROUP') ? 'GROUP' : 'C2C'
  const other = conversationID.slice(kind.length)
  return { kind, other, key: roomKey(kind, userID, other) }
}

export function showMessage(userID: string, message: StoredMessage) {
  const { nick, avatar } = profileOf(message.from)
  const isGroup = message.conversationType === 'GROUP'
  const peer = message.from === userID ? message.to : message.from
  return {
    ...message,
    nick,
    avatar,
    clientTime: message.time,
    sequence: message.number,
    flow: message.from === userID ? 'out' : 'in',
    conversationID: isGroup ? `GROUP${message.to}` : `C2C${peer}`,
    groupID: isGroup ? message.to : undefined,
    nameCard: isGroup ? (findGroup(message.to)?.members.get(message.from) ?? '') : '',
  }
}

const shownAs: Record<string, string> = {
  TIMImageElem: '[图片]',
  TIMSoundElem: '[语音]',
  TIMGroupTipElem: '[群提示消息]',
  TIMGroupSystemNoticeElem: '[群系统通知]',
}

function showLast(userID: string, messages: StoredMessage[]) {
  const last = messages.at(-1)
  if (!last) return undefined
  const { time, type, nick, nameCard, payload } = showMessage(userID, last)
  return { lastTime: time, type, messageForShow: shownAs[type] ?? payload.text, nick, nameCard, payload }
}

export const messagesOf = (key: string) => db.rooms.get(key) ?? []

export function showConversation(userID: string, conversationID: string) {
  const { kind, other, key } = roomOf(userID, conversationID)
  const messages = messagesOf(key)
  const mark = markOf(db, userID, key)
  const group = kind === 'GROUP' && findGroup(other)
  return {
    conversationID,
    type: kind,
    unreadCount: messages.slice(mark.read).filter((message) => message.from !== userID).length,
    isPinned: mark.isPinned,
    remark: remarkOf(userID, other),
    messageRemindType: mark.isMuted ? 'AcceptNotNotify' : 'AcceptAndNotify',
    ...(group ? { groupProfile: { groupID: other, name: group.name, avatar: group.avatar } } : { userProfile: profileOf(other) }),
    lastMessage: showLast(userID, messages.slice(mark.cleared)),
  }
}

const isIn = (userID: string, key: string) =>
  key.startsWith('GROUP') ? findGroup(key.slice(5))?.members.has(userID) : key.split(' ').includes(userID)

/** What others have written to the member after the message with this number. */
export const messagesSince = (userID: string, number: number) =>
  [...db.rooms]
    .filter(([key]) => isIn(userID, key))
    .flatMap(([, messages]) => messages.filter((message) => message.number > number && message.from !== userID))
    .sort((a, b) => a.number - b.number)
    .map((message) => showMessage(userID, message))

export function conversationsOf(userID: string) {
  const rooms = [...db.rooms].filter(([key, messages]) => isIn(userID, key) && messages.length > markOf(db, userID, key).hidden)
  return rooms
    .map(([, messages]) => showConversation(userID, showMessage(userID, messages[0]).conversationID))
    .sort((a, b) => Number(b.isPinned) - Number(a.isPinned) || (b.lastMessage?.lastTime ?? 0) - (a.lastMessage?.lastTime ?? 0))
}

export const unreadOf = (userID: string) => ({
  total: conversationsOf(userID)
    .filter((conversation) => conversation.messageRemindType === 'AcceptAndNotify')
    .reduce((sum, conversation) => sum + conversation.unreadCount, 0),
})

export function showGroup(userID: string, group: ChatGroup) {
  const { members, ...profile } = group
  const lastMessage = showLast(userID, messagesOf(`GROUP${group.groupID}`))
  return {
    ...profile,
    type: 'Public',
    memberCount: members.size,
    lastInfoTime: lastMessage?.lastTime ?? group.createTime,
    lastMessage,
  }
}
