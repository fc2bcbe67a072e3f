import { endpoints } from '../../src/api/endpoints/all'
import type { Db } from '../core/db'
import { handle } from '../core/handle'
import type { Member } from '../members/memberData'

const { company } = endpoints

const customersOf = (db: Db, { member_id }: Member) =>
  db.customers.filter((each) => each.member_id === member_id).map(({ member_id: _, ...customer }) => customer)

handle(company.getOrderCanPersonalList, ({ member, db }) => customersOf(db, member))

handle(company.getOrderPersonalInfo, ({ member, db }) => customersOf(db, member).at(-1) ?? null)

handle(company.deleteOrderCanPersonal, ({ query, member, db }) => {
  db.customers = db.customers.filter(
    (each) => each.member_id !== member.member_id || each.personal_idcard_num !== query.personal_idcard_num,
  )
  return null
})
