import { unixNow } from '../core/clock'
import { db } from '../core/db'
import { type ChatGroup, storeMessage, type StoredMessage } from './messageData'
import { showMessage, unreadOf } from './records'

export interface Session {
  userID: string
  device: string
  /** The last message before the sign-in, or the end of the last stream: the next one begins there. */
  since: number
  /** Writes to the session's open event streams. */
  streams: Set<(event: string, data: unknown) => void>
  /** A sign-in on another device has ended it. */
  isEnded: boolean
}

export const sessions = new Map<string, Session>()

export const isOnline = (userID: string) => [...sessions.values()].some((session) => session.userID === userID && session.streams.size)

export function sendEvent(userID: string, event: string, data: unknown) {
  for (const session of sessions.values()) {
    if (session.userID === userID) session.streams.forEach((write) => write(event, data))
  }
}

function deliver(message: StoredMessage, readers: Iterable<string>) {
  for (const reader of readers) {
    if (!isOnline(reader)) continue
    sendEvent(reader, 'message', [showMessage(reader, message)])
    sendEvent(reader, 'unread', unreadOf(reader))
  }
}

type Written = Pick<StoredMessage, 'from' | 'to' | 'conversationType' | 'type' | 'payload'> & { ID?: string }

/** Keeps a message and brings it to all who are to read it. */
export function post(written: Written) {
  const message = storeMessage(db, { ...written, time: unixNow() })
  const group = db.groups.find(({ groupID }) => written.conversationType === 'GROUP' && groupID === written.to)
  const readers = group ? [...group.members.keys()] : [written.to]
  deliver(
    message,
    readers.filter((reader) => reader !== written.from),
  )
  return message
}

/** A line that the service itself writes into a group. */
export function noteInGroup(group: ChatGroup, type: string, from: string, operationType: number) {
  const message = storeMessage(db, {
    type,
    from,
    to: group.groupID,
    conversationType: 'GROUP',
    time: unixNow(),
    payload: { operationType },
  })
  deliver(message, group.members.keys())
}

/** Everybody in the group is told; first it goes, so that nothing in it counts as unread. */
export function dissolve(group: ChatGroup) {
  db.groups = db.groups.filter((each) => each !== group)
  noteInGroup(group, 'TIMGroupSystemNoticeElem', group.ownerID, 5)
}
