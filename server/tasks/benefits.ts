import { endpoints } from '../../src/api/endpoints/all'
import { type Field, idList } from '../core/fields'
import { fail, handle } from '../core/handle'
import type { Db } from '../core/db'
import type { Member } from '../members/memberData'
import { balance, book, kinds, rewardsOf } from './rewardData'

const { activity } = endpoints

handle(activity.get_benefit, ({ query, member, db }) => {
  const { entries } = rewardsOf(db, member)
  return Object.entries(kinds)
    .filter(([, { type }]) => type === Number(query.benefit_type))
    .map(([id, { name, unit, icon }]) => ({
      benefit_info: { id: Number(id), benefit_name: name, benefit_unit: unit, benefit_icon2: `/images/badge/${icon}.svg` },
      benefit_equity: balance(entries[Number(id)] ?? []),
      list: entries[Number(id)] ?? [],
    }))
})

function spendDays(db: Db, member: Member, benefit: number, types: Field, remark: string) {
  const count = idList(types).length
  if (!count) fail(100, '请选择工种')
  if (balance(rewardsOf(db, member).entries[benefit] ?? []) < count) fail(100, '权益不足')
  book(db, member, benefit, remark, count, 2)
}

handle(activity.set_precise, ({ query, member, db }) => spendDays(db, member, 9, query.member_resume_type_id_str, '精准推荐'))

handle(activity.set_hiring_type, ({ query, member, db }) => spendDays(db, member, 10, query.type_id, '急活优先通知'))
