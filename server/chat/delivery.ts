import { unixNow } from '../core/clock'
import { db } from '../core/db'
import { type ChatGroup, type NewMessage, storeMessage, type StoredMessage } from './messageData'
import { type Connection, tell } from './service/connections'
import { accountOf } from './service/people'
import { findGroup } from './service/rooms'
import { groupInfo, isTip, showMessage } from './service/shownMessages'

/** Brings a message to all clients of who is to read it, and to the writer's others. */
function deliver(message: StoredMessage, sender?: Connection) {
  const { from, to, conversationType } = message
  const shown = showMessage(message)
  if (conversationType === 'GROUP') {
    const event = isTip(message) ? { Event: 4, GroupTips: [shown] } : { Event: 3, GroupMsgArray: [shown] }
    for (const reader of findGroup(to)!.members.keys()) tell(reader, event, sender)
    return
  }
  tell(to, { Event: 9, C2cMsgArray: [shown] })
  // The service writes it as if the other had written.
  const own = { ...shown, From_Account: to, To_Account: from, IsSyncMsg: 1 }
  tell(from, { Event: 9, C2cMsgArray: [own] }, sender)
}

/** Keeps a message and brings it to all who are to read it. */
export function post(written: NewMessage, sender?: Connection) {
  const message = storeMessage(db, written)
  deliver(message, sender)
  return message
}

export const JOINED = 1
export const LEFT = 2
export const CHANGED = 6

/** What somebody has done in a group stands among its messages. */
export function noteInGroup({ groupID, members }: ChatGroup, userID: string, OpType: number, details = {}) {
  const { nick, avatar } = accountOf(userID)
  const person = { UserId: userID, NickName: nick, ImageUrl: avatar }
  const body = {
    OpType,
    Operator_Account: userID,
    MsgOperatorMemberExtraInfo: person,
    List_Account: [userID],
    MsgMemberExtraInfo: [person],
    MemberNum: members.size,
    ...details,
  }
  post({ conversationType: 'GROUP', from: userID, to: groupID, body })
}

const DISSOLVED = 5

/** First it goes, then everybody in it is told, outside of its own conversation. */
export function dissolve(group: ChatGroup) {
  const { groupID, ownerID, members } = group
  db.groups = db.groups.filter((each) => each !== group)
  const number = ++db.lastMessageNumber
  const notice = {
    From_Account: '@TIM#SYSTEM',
    ToGroupId: groupID,
    MsgSeq: number,
    MsgRandom: number,
    MsgTimeStamp: unixNow(),
    GroupInfo: groupInfo(groupID, ownerID),
    MsgBody: { ReportType: DISSOLVED, Operator_Account: ownerID },
  }
  for (const member of members.keys()) tell(member, { Event: 5, GroupTips: [notice] })
}

/** Its writer, or an administrator, has taken it back. */
export function recall(message: StoredMessage) {
  message.isRecalled = true
  const { conversationType, from, to, sequence, random, time } = message
  const { TinyId, MsgClientTime } = showMessage(message)
  const told = { From_Account: from, MsgSeq: sequence, MsgRandom: random, MsgTimeStamp: time, MsgClientTime, TinyId }
  if (conversationType === 'GROUP') {
    const notice = { ToGroupId: to, MsgBody: { GroupWithdrawInfoArray: [{ ...told, GroupId: to }] } }
    for (const reader of findGroup(to)!.members.keys()) tell(reader, { Event: 5, GroupTips: [notice] })
    return
  }
  const WithdrawC2cMsgNotify = { C2cWithdrawInfoArray: [{ ...told, To_Account: to }] }
  for (const side of [from, to]) tell(side, { Event: 10, C2cNotifyMsgArray: [{ WithdrawC2cMsgNotify }] })
}
