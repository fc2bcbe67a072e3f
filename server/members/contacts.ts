import { endpoints } from '../../src/api/endpoints/all'
import type { ContactTask } from '../../src/api/types/serviceWork'
import { dayOf, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { fail, handle } from '../core/handle'
import { seededRandom } from '../core/random'
import { update } from '../core/rows'
import { inventPerson } from '../invent/people'

const { me } = endpoints

declare module '../core/db' {
  interface Db {
    /** What the staff has to do on each day, made up when the day is first looked at. */
    contacts: Map<string, ContactTask[]>
    staffOnline: Map<number, boolean>
  }
}

seed('contacts', new Map())
seed('staffOnline', new Map())

function inventContacts(day: string): ContactTask[] {
  const random = seededRandom(day)
  return Array.from({ length: random.int(6, 12) }, (_, index) => {
    const { name, phone } = inventPerson(random)
    const isReached = index > 4
    return {
      id: Number(day.replace(/-/g, '')) * 100 + index,
      name,
      phone,
      member_type: random.chance(0.7) ? 1 : 2,
      phone_status: isReached ? random.pick([2, 3, 4]) : 1,
      is_demand: isReached ? random.pick([0, 1]) : random.pick([-1, 0, 1]),
      wechat_type: random.pick([1, 2]),
      wechat_code: isReached ? `VL${random.int(100, 999)}` : '',
      reach_time: isReached ? unixNow() - random.int(600, 9000) : 0,
    }
  })
}

handle(me.getWorkbench, ({ query, db }) => {
  const day = query.day || dayOf(unixNow())
  if (!db.contacts.has(day)) db.contacts.set(day, inventContacts(day))
  const found = db.contacts.get(day)!.filter(({ name, phone }) => (name + phone).includes(query.keyword || ''))
  const no_reach_list = found.filter(({ reach_time }) => !reach_time)
  const reach_list = found.filter(({ reach_time }) => reach_time)
  return {
    total: found.length,
    no_reach_total: no_reach_list.length,
    reach_total: reach_list.length,
    no_reach_list,
    reach_list,
  }
})

const contactNamed = (db: { contacts: Map<string, ContactTask[]> }, id: unknown) =>
  [...db.contacts.values()].flat().find((each) => each.id === Number(id)) ?? fail(100, '任务不存在')

handle(me.workbenchReach, ({ query, db }) => {
  const { phone_status, is_demand, wechat_type, wechat_code, reach_time } = query
  update(contactNamed(db, query.id), { phone_status, is_demand, wechat_type, wechat_code, reach_time })
})

handle(me.workbenchMakeCall, ({ query, db }) => {
  contactNamed(db, query.id)
  return { middleNumber: '15400000000' }
})

handle(me.get_line, ({ member, db }) => ({ is_online: db.staffOnline.get(member.member_id) === false ? 0 : 1 }))

handle(me.workbenchOnline, ({ query, member, db }) => {
  db.staffOnline.set(member.member_id, Boolean(Number(query.is_online)))
})
