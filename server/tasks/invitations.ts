import { endpoints } from '../../src/api/endpoints/all'
import type { SettleInvitation } from '../../src/api/types/invitations'
import type { Invitee } from '../../src/api/types/tasks'
import { clockText, day, dayOf, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { handle } from '../core/handle'
import { membersLike } from '../members/memberData'

const { index, me } = endpoints

declare module '../core/db' {
  interface Db {
    settleInvitations: (SettleInvitation & { member_id: number; type: number; settled: boolean })[]
    groupJoins: { member_mobile: string; group_name: string }[]
  }
}

seed('settleInvitations', [])

const areas = [[2, '山东省'], [3, '北京市'], [5, '江苏省'], [9, '河南省'], [12, '广东省']] as const
const trades = [[101, '木工'], [102, '瓦工'], [103, '钢筋工'], [104, '电工'], [105, '油漆工'], [106, '架子工']] as const

seed('groupJoins', [], (db, random) => {
  for (const member of random.some(membersLike(db, 1), 12)) {
    const group_name = random.pick(areas)[1] + random.pick(trades)[1]
    db.groupJoins.push({ member_mobile: member.member_mobile, group_name })
  }
})

const invitees = (db: Db, from: number, count: number, daysAgo = 0): Invitee[] =>
  membersLike(db, 1).slice(from, from + count).map(({ member_avatar, member_mobile }) => ({
    member_avatar,
    member_mobile,
    ymd: dayOf(unixNow() - daysAgo * day),
  }))

handle(me.activity_count, ({ db }) => ({ people_count: 4, list: invitees(db, 0, 4) }))

handle(me.inviter_list, ({ db }) => ({
  [dayOf(unixNow() - day)]: invitees(db, 5, 6, 1),
  [dayOf(unixNow() - 3 * day)]: invitees(db, 12, 2, 3),
}))

handle(me.count_mall, ({ db }) => ({ 发布简历: invitees(db, 0, 3), 发布职位: invitees(db, 4, 1) }))

handle(me.inviter_list_mall, ({ db }) => ({
  [dayOf(unixNow() - day)]: { 发布简历: invitees(db, 6, 7, 1), 发布职位: invitees(db, 14, 2, 1) },
}))

handle(me.get_rate_config, () => [
  { key: 'enterprise_reference', platform_jlr_rate: 10 },
  { key: 'service_reference', platform_pic_rate: 5 },
])

handle(index.inviteList, ({ query, member, db }) => {
  const own = db.settleInvitations.filter(({ member_id, type }) =>
    member_id === member.member_id && type === Number(query.invite_type))
  const invented = Number(query.invite_type) === 1
    ? { company_name: db.companies[3].company_name, tel_num: '13905310021' }
    : { title: '济南历下服务中心', tel_num: '13905310022' }
  return {
    already: [{ ...invented, add_time: clockText(unixNow() - 9 * day) }],
    not: own,
  }
})

handle(index.entry_intention_invite, ({ query, member, db }) => {
  db.settleInvitations.unshift({
    member_id: member.member_id,
    type: 1,
    settled: false,
    company_name: query.corp_name,
    add_time: clockText(unixNow()),
  })
})

handle(me.my_qrcode, ({ member }) => ({ img_url: `/images/code/${member.member_id}.svg` }))

handle(index.getData, () => ({
  city_order: areas.map(([id]) => id),
  job_type_order: trades.map(([id]) => id),
  list: trades.map(([type_id, job_name]) => ({
    type_id,
    job_name,
    city: areas.map(([area_id, area_name]) => ({ area_id, area_name, type_id, img: `/images/code/${type_id}-${area_id}.svg` })),
  })),
}), { guest: true })

handle(index.getRecord, ({ db }) => db.groupJoins, { guest: true })

handle(index.record, ({ query, member, db }) => {
  db.groupJoins.unshift({ member_mobile: member.member_mobile, group_name: query.group_name })
})
