import type { ProfileUpdate } from '../../src/api/types/identity'
import { day, dayOf, hour, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { countTask } from '../tasks/tasks'
import { type Member, memberByPart, memberByPhone, membersLike } from './memberData'
import { memberById } from './profiles'

/** Who has come to the app by whose invitation. */
interface Friendship {
  member_id: number
  inviter_id: number
  /** The exclusive code that they scanned, else 0. */
  code: number
  time: number
}

declare module '../core/db' {
  interface Db {
    friends: Friendship[]
  }
}

const DAYS = [0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 3, 3]

function inviteSome(db: Db, random: Random, inviter: Member, days: number[], code = 0) {
  const known = new Set(db.friends.map(({ member_id }) => member_id))
  const crowd = [...membersLike(db, 1), ...membersLike(db, 2)].filter(({ member_id }) => !known.has(member_id))
  for (const [place, { member_id }] of random.some(crowd, days.length).entries()) {
    const daysAgo = days[place]!
    const time = unixNow() - daysAgo * day - (daysAgo && random.int(0, 5 * hour))
    db.friends.push({ member_id, inviter_id: inviter.member_id, code, time })
  }
}

seed('friends', [], (db, random) => {
  const promoter = memberByPart(db, 'promoter')
  const inviters = db.members.filter(({ part }) => part && part !== 'newcomer')
  for (const member of inviters) inviteSome(db, random, member, DAYS)
  inviteSome(db, random, promoter, [1, 1, 5, 7, 9, 10, 11], 1)
  inviteSome(db, random, promoter, [13, 17, 21, 25, 29])
  const [first] = friendsOf(db, promoter)
  inviteSome(db, random, memberById(db, first!.member_id), [2, 8, 14])
  // Some bring fewer than others.
  for (const [place, { member_id }] of inviters.entries()) {
    const fewer = member_id === promoter.member_id ? 0 : (place * 3) % 11
    const gone = new Set(db.friends.filter(({ inviter_id }) => inviter_id === member_id).slice(0, fewer))
    db.friends = db.friends.filter((friend) => !gone.has(friend))
  }
  db.friends.sort((one, other) => other.time - one.time)
})

export const friendsOf = (db: Db, { member_id }: Pick<Member, 'member_id'>) =>
  db.friends.filter(({ inviter_id }) => inviter_id === member_id)

const INVITE_WORKERS = 33
const INVITE_EMPLOYERS = 34
const EMPLOYER = 2

/** A new member names the one by whose link they came: once, and nobody who was here before. */
export function befriend(db: Db, member: Member, { inviter, inviter_type, inviter_qr_id }: ProfileUpdate) {
  const found = memberByPhone(db, String(inviter)) ?? db.members.find(({ member_id }) => member_id === Number(inviter))
  if (!found || found === member || member.helpCompleted || db.friends.some(({ member_id }) => member_id === member.member_id)) return
  db.friends.unshift({ member_id: member.member_id, inviter_id: found.member_id, code: Number(inviter_qr_id), time: unixNow() })
  countTask(db, found, Number(inviter_type) === EMPLOYER ? INVITE_EMPLOYERS : INVITE_WORKERS)
}

/** Friends by the day on which they came, today's apart. */
export function friendsByDay(db: Db, member: Member) {
  const days = new Map<string, Member[]>()
  for (const { member_id, time } of friendsOf(db, member)) {
    days.set(dayOf(time), [...(days.get(dayOf(time)) ?? []), memberById(db, member_id)])
  }
  const today = days.get(dayOf(unixNow())) ?? []
  days.delete(dayOf(unixNow()))
  return { today, before: days }
}
