import { fail } from '../../core/handle'
import { db } from '../../core/db'
import { markOf, roomKey, type StoredMessage } from '../messageData'

const NO_SUCH_GROUP = 10010
const NOT_IN_GROUP = 10007

export const findGroup = (groupID: string) => db.groups.find((group) => group.groupID === groupID)
export const groupsOf = (userID: string) => db.groups.filter(({ members }) => members.has(userID))

export const existingGroup = (groupID: string) => findGroup(groupID) ?? fail(NO_SUCH_GROUP, 'no such group')

/** A group that the member is in. */
export function joinedGroup(groupID: string, userID: string) {
  const group = existingGroup(groupID)
  return group.members.has(userID) ? group : fail(NOT_IN_GROUP, 'not in the group')
}

/** A room from one member's side: what was written there, and how they keep it. */
export function roomOf(userID: string, { To_Account = '', GroupId }: { To_Account?: string; GroupId?: string }) {
  const key = GroupId ? roomKey('GROUP', userID, GroupId) : roomKey('C2C', userID, To_Account)
  const messages: StoredMessage[] = db.rooms.get(key) ?? []
  const mark = markOf(db, userID, key)
  return { messages, mark, unread: messages.slice(mark.read).filter(({ from }) => from !== userID).length }
}

/** With whom the member has a chat. */
export const peersOf = (userID: string) =>
  [...db.rooms.keys()]
    .filter((key) => !key.startsWith('GROUP'))
    .map((key) => key.split(' '))
    .filter((sides) => sides.includes(userID))
    .map(([one = '', other = '']) => (one === userID ? other : one))
