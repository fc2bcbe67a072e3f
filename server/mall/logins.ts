import { type Db, seed } from '../core/db'
import type { Member } from '../members/memberData'

declare module '../core/db' {
  interface Db {
    /** How often the mall login of a member has ended. */
    endedMallLogins: Map<number, number>
  }
}

seed('endedMallLogins', new Map())

/** The login at the mall, which comes with a login at the platform and can end before it. */
export function mallTokenOf(db: Db, { member_id, token }: Member) {
  const ended = db.endedMallLogins.get(member_id) ?? 0
  return ended ? `mall-${token}-${ended}` : `mall-${token}`
}

export const memberByMallToken = (db: Db, token: string) => db.members.find((member) => mallTokenOf(db, member) === token) ?? null

export const endMallLogin = (db: Db, { member_id }: Member) =>
  void db.endedMallLogins.set(member_id, (db.endedMallLogins.get(member_id) ?? 0) + 1)
