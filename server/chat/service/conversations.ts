import { unixNow } from '../../core/clock'
import { answer } from './commands'
import { accountOf, friendsOf } from './people'
import { findGroup, groupsOf, peersOf, roomOf } from './rooms'
import { isTip, recallOf, showMessage } from './shownMessages'

/** Whom a conversation is with: the one or the other. */
interface Other {
  To_Account?: string
  GroupId?: string
}

const MUTED = 2
const muteNumber = (isMuted: boolean) => (isMuted ? MUTED : 0)

function showWriter(groupID: string, userID: string) {
  const MsgGroupFromCardName = findGroup(groupID)?.members.get(userID)
  return { MsgGroupFrom_Account: userID, MsgGroupFromNickName: accountOf(userID).nick, MsgGroupFromCardName }
}

function showConversation(userID: string, other: Other) {
  const { messages, mark, unread } = roomOf(userID, other)
  const last = messages.at(-1)
  if (!last || messages.length <= mark.hidden) return []
  const shown = showMessage(last)
  const shared = {
    MsgTimeStamp: last.time,
    MsgSeq: last.sequence,
    TopFlags: mark.isPinned ? 1 : 0,
    MsgRecvOption: muteNumber(mark.isMuted),
    LastMsgFlags: recallOf(last),
    LastMsg: isTip(last) ? { Event: 4, GroupTips: shown } : shown,
  }
  const { To_Account: peer, GroupId: groupID } = other
  if (groupID) {
    const { name, avatar } = findGroup(groupID)!
    return {
      ...shared,
      Type: 2,
      ToAccount: groupID,
      GroupNick: name,
      GroupImage: avatar,
      GroupType: 'Public',
      ...showWriter(groupID, last.from),
      UnreadMsgCount: unread,
      MsgGroupReadedSeq: mark.read,
      GroupNextMsgSeq: last.sequence + 1,
    }
  }
  const { nick, avatar } = accountOf(peer!)
  return {
    ...shared,
    Type: 1,
    To_Account: peer,
    C2cNick: nick,
    C2cImage: avatar,
    C2cRemark: friendsOf(userID).get(peer!),
    LastC2cMsgFrom_Account: last.from,
  }
}

/** All on one page. */
answer('recentcontact.page_get', ({ userID }) => {
  const others = [
    ...peersOf(userID).map((To_Account) => ({ To_Account })),
    ...groupsOf(userID).map(({ groupID }) => ({ GroupId: groupID })),
  ]
  return { CompleteFlag: 1, SessionItem: others.flatMap((other) => showConversation(userID, other)) }
})

function readUntil(userID: string, peer: string, end: number) {
  const { messages, mark } = roomOf(userID, { To_Account: peer })
  mark.read = messages.filter(({ time }) => time <= end).length
}

interface Read {
  C2CMsgReaded: { C2CMsgReadedItem: { To_Account: string; LastedMsgTime: number }[] }
}

answer<Read>('openim.msgreaded', ({ userID, query }) => {
  for (const { To_Account, LastedMsgTime } of query.C2CMsgReaded.C2CMsgReadedItem) readUntil(userID, To_Account, LastedMsgTime)
})

answer<{ GroupId: string; MsgReadedSeq: number }>('group_open_http_svc.msg_read_report', ({ userID, query }) => {
  roomOf(userID, query).mark.read = query.MsgReadedSeq
})

interface AllRead {
  C2CReadAllMsg?: number
  GroupReadInfo?: { GroupId: string; MsgSeq: number }[]
}

answer<AllRead>('openim.read_all_unread_msg', ({ userID, query: { C2CReadAllMsg, GroupReadInfo = [] } }) => {
  if (C2CReadAllMsg) for (const peer of peersOf(userID)) readUntil(userID, peer, unixNow())
  for (const group of GroupReadInfo) roomOf(userID, group).mark.read = group.MsgSeq
  return { C2CReadAllMsg, GroupReadInfoArray: GroupReadInfo.map((group) => ({ ...group, RetCode: 0 })) }
})

const PIN = 1

answer<{ OperationType: number; RecentContactItem: Other[] }>('recentcontact.top', ({ userID, query }) => {
  for (const other of query.RecentContactItem) roomOf(userID, other).mark.isPinned = query.OperationType === PIN
})

answer<{ Peer_Account: string[]; Mute_Notifications: number }>('openim.set_c2c_peer_mute_notifications', ({ userID, query }) => {
  for (const To_Account of query.Peer_Account) roomOf(userID, { To_Account }).mark.isMuted = query.Mute_Notifications === MUTED
})

/** Only after this answer a new conversation counts its unread messages. */
answer<{ Peer_Account: string[] }>('openim.get_c2c_peer_mute_notifications', ({ userID, query }) => ({
  MuteNotificationsList: query.Peer_Account.map((peer) => ({
    Peer_Account: peer,
    MuteNotifications: muteNumber(roomOf(userID, { To_Account: peer }).mark.isMuted),
  })),
}))

interface Deletion {
  ContactItem: { To_Account?: string; ToGroupid?: string }[]
  /** The messages go, too. */
  ClearRamble: number
}

answer<Deletion>('recentcontact.batch_delete', ({ userID, query }) => ({
  ResultItem: query.ContactItem.map((item) => {
    const { messages, mark } = roomOf(userID, { To_Account: item.To_Account, GroupId: item.ToGroupid })
    mark.hidden = mark.read = messages.length
    if (query.ClearRamble) mark.cleared = messages.length
    return { ...item, ResultCode: 0 }
  }),
}))
