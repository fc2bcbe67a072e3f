import { db } from '../../core/db'
import { fail } from '../../core/handle'
import { uploadAddress } from '../../web/uploads'
import type { Mention, MessageBody } from '../bodies'
import { post } from '../delivery'
import { answerLater } from '../replies'
import { answer } from './commands'
import { joinedGroup, peersOf, roomOf } from './rooms'
import { keyOf, showMessage } from './shownMessages'

interface Written {
  MsgBody: MessageBody
  MsgClientTime: number
}

interface WrittenToMember extends Written {
  To_Account: string
  MsgSeq: number
  MsgRandom: number
}

const LARGEST_BODY = 12 * 1024
const TOO_LARGE = 80002

function checkSize(body: MessageBody) {
  if (Buffer.byteLength(JSON.stringify(body)) > LARGEST_BODY) fail(TOO_LARGE, 'message too long')
}

answer<WrittenToMember>('openim.sendmsg', ({ userID, query, connection }) => {
  const { To_Account: to, MsgSeq: sequence, MsgRandom: random, MsgClientTime: clientTime, MsgBody: body } = query
  checkSize(body)
  const sent = roomOf(userID, query).messages.find((message) => message.random === random)
  const message = sent ?? post({ conversationType: 'C2C', from: userID, to, sequence, random, clientTime, body }, connection)
  if (!sent) answerLater(message)
  return { MsgTime: message.time, MsgKey: keyOf(message) }
})

interface WrittenToGroup extends Written {
  GroupId: string
  Random: number
  GroupAtInfo?: Mention[]
}

answer<WrittenToGroup>('group_open_http_svc.send_group_msg', ({ userID, query, connection }) => {
  const { GroupId: to, Random: random, MsgClientTime: clientTime, MsgBody: body, GroupAtInfo: mentions } = query
  joinedGroup(to, userID)
  checkSize(body)
  const sent = roomOf(userID, query).messages.find((message) => message.random === random)
  const message = sent ?? post({ conversationType: 'GROUP', from: userID, to, random, clientTime, body, mentions }, connection)
  if (!sent) answerLater(message)
  return { MsgTime: message.time, MsgSeq: message.sequence }
})

answer<{ file_name: string }>('im_cos_msg.pre_sig', ({ query }) => {
  const address = uploadAddress(query.file_name)
  return { upload_url: address, download_url: address }
})

interface PageBetweenMembers {
  Peer_Account: string
  MaxCnt: number
  /** The page ends before this message, or else at this time. */
  MsgKey?: string
  LastMsgTime?: number
  /** 1: all that has come since that time. */
  GetDirection?: number
}

/** Oldest first. */
answer<PageBetweenMembers>('openim.getroammsg', ({ userID, query }) => {
  const { Peer_Account, MaxCnt, MsgKey, LastMsgTime = 0, GetDirection } = query
  const { messages, mark } = roomOf(userID, { To_Account: Peer_Account })
  const kept = messages.slice(mark.cleared)
  if (GetDirection === 1) {
    const since = kept.filter(({ time }) => time >= LastMsgTime)
    return { Complete: since.length <= MaxCnt ? 1 : 0, MsgList: since.slice(0, MaxCnt).map(showMessage) }
  }
  const older = MsgKey
    ? kept.slice(
        0,
        kept.findIndex((message) => keyOf(message) === MsgKey),
      )
    : kept.filter(({ time }) => !LastMsgTime || time <= LastMsgTime)
  const page = older.slice(-MaxCnt)
  return {
    Complete: page.length === older.length ? 1 : 0,
    MsgList: page.map(showMessage),
    ...(page[0] && { MsgKey: keyOf(page[0]), LastMsgTime: page[0].time }),
  }
})

const MORE = 1
const ALL = 2

/** Newest first, from a place in the group downwards. */
answer<{ GroupId: string; ReqMsgSeq: number; ReqMsgNumber: number }>('group_open_http_svc.group_msg_get', ({ userID, query }) => {
  joinedGroup(query.GroupId, userID)
  const { messages, mark } = roomOf(userID, query)
  const older = messages.slice(mark.cleared, query.ReqMsgSeq)
  const page = older.slice(-query.ReqMsgNumber)
  const isLast = page.length === older.length
  return {
    IsFinished: isLast ? ALL : MORE,
    NextReqMsgSeq: isLast ? 0 : page[0]!.sequence - 1,
    RspMsgList: page.map(showMessage).reverse(),
  }
})

/** So many missed messages come at once; the client asks for the others. */
const MISSED_AT_ONCE = 50
const GOES_ON = 1
const ENDS = 2

/** How much of members is unread. After a cut the client shows its cookie, and gets what has come since it was given that. */
answer<{ Cookie?: string }>('openim.getmsg', ({ userID, query }) => {
  const talks = peersOf(userID).map((peer) => ({ peer, ...roomOf(userID, { To_Account: peer }) }))
  const known = Number(query.Cookie || db.lastMessageNumber)
  const missed = talks
    .flatMap(({ messages }) => messages)
    .filter(({ number, from }) => number > known && from !== userID)
    .sort((one, other) => one.number - other.number)
  const page = missed.slice(0, MISSED_AT_ONCE)
  const isLast = page.length === missed.length
  return {
    Cookie: String(isLast ? db.lastMessageNumber : page.at(-1)!.number),
    SyncFlag: isLast ? ENDS : GOES_ON,
    MsgList: page.map(showMessage),
    C2CPairUnreadCount: talks.map(({ peer, unread }) => ({ From_Account: peer, UnreadCount: unread })),
  }
})
