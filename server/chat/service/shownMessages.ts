import type { StoredMessage } from '../messageData'
import { accountOf, tinyIdOf } from './people'
import { findGroup } from './rooms'

// How the service writes messages.

const RECALLED_MESSAGE = 8
const RECALLED_GROUP_MESSAGE = 2

/** Something that has happened in a group, and that nobody has written. */
export const isTip = ({ body }: StoredMessage) => !Array.isArray(body)

/** Names a message between two members. */
export const keyOf = ({ sequence, random }: StoredMessage) => `${sequence}_${random}`

export const recallOf = ({ isRecalled, conversationType }: StoredMessage) =>
  isRecalled ? (conversationType === 'C2C' ? RECALLED_MESSAGE : RECALLED_GROUP_MESSAGE) : 0

/** The group as somebody in it appears there. */
export function groupInfo(groupID: string, userID: string) {
  const group = findGroup(groupID)
  const { nick, avatar } = accountOf(userID)
  return {
    GroupId: groupID,
    GroupName: group?.name,
    GroupType: 'Public',
    From_AccountNick: nick,
    From_AccountHeadurl: avatar,
    MsgFrom_AccountExtraInfo: { NameCard: group?.members.get(userID) ?? '' },
  }
}

export function showMessage(message: StoredMessage) {
  const { conversationType, from, to, time, clientTime, sequence, random, body, mentions } = message
  const { nick, avatar } = accountOf(from)
  const shared = {
    From_Account: from,
    From_AccountNick: nick,
    From_AccountHeadurl: avatar,
    TinyId: tinyIdOf(from),
    MsgTimeStamp: time,
    MsgClientTime: clientTime,
    MsgSeq: sequence,
    MsgRandom: random,
    MsgBody: body,
  }
  if (conversationType === 'C2C') return { ...shared, To_Account: to, MsgKey: keyOf(message), MsgFlagBits: recallOf(message) }
  return {
    ...shared,
    Event: isTip(message) ? 4 : 3,
    ToGroupId: to,
    GroupInfo: groupInfo(to, from),
    GroupAtInfo: mentions,
    IsPlaceMsg: recallOf(message),
  }
}
