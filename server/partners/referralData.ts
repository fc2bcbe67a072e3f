import { day, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { memberByPart } from '../members/memberData'

type Owner = 'store' | 'company' | 'member'

/** Whose income it is: "store 31", "member 10015". */
export const earnerOf = (owner: Owner, id: unknown) => `${owner} ${Number(id)}`

declare module '../core/db' {
  interface Db {
    /** Who has brought a construction company in, and when, by the company. */
    referrals: Map<number, { by: string; time: number }>
  }
}

seed('referrals', new Map(), (db) => {
  const inviters = [
    earnerOf('member', memberByPart(db, 'referrer').member_id),
    earnerOf('company', db.companies[0]!.id),
    earnerOf('store', 31),
    earnerOf('member', memberByPart(db, 'serviceCentre').member_id),
  ]
  for (const [place, { id }] of db.companies.slice(1).entries()) {
    db.referrals.set(id, { by: inviters[place % inviters.length]!, time: unixNow() - (200 + 9 * place) * day })
  }
})
