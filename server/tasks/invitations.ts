import { endpoints } from '../../src/api/endpoints/all'
import type { SettleInvitation } from '../../src/api/types/invitations'
import type { StoreKind } from '../../src/api/types/stores'
import type { Invitee } from '../../src/api/types/tasks'
import { companyOf } from '../companies/companyData'
import { isSettled } from '../cooperation/companyData'
import { clockText, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { handle } from '../core/handle'
import { friendsByDay } from '../members/friendData'
import { type Member, membersLike } from '../members/memberData'
import { earnerOf } from '../partners/referralData'
import { placesOf } from '../partners/storeData'
import { resumeOf } from '../recruit/rows'

const { index, me } = endpoints

declare module '../core/db' {
  interface Db {
    /** Companies that members have named, and that have not settled in yet. */
    settleInvitations: (SettleInvitation & { member_id: number })[]
    groupJoins: { member_mobile: string; group_name: string }[]
  }
}

seed('settleInvitations', [])

const areas = [
  [2, '山东省'],
  [3, '北京市'],
  [5, '江苏省'],
  [9, '河南省'],
  [12, '广东省'],
] as const
const trades = [
  [101, '木工'],
  [102, '瓦工'],
  [103, '钢筋工'],
  [104, '电工'],
  [105, '油漆工'],
  [106, '架子工'],
] as const

seed('groupJoins', [], (db, random) => {
  for (const member of random.some(membersLike(db, 1), 12)) {
    const group_name = random.pick(areas)[1] + random.pick(trades)[1]
    db.groupJoins.push({ member_mobile: member.member_mobile, group_name })
  }
})

const shownTo = ({ member_avatar, member_mobile }: Member): Invitee => ({ member_avatar, member_mobile })

handle(me.activity_count, ({ member, db }) => {
  const { today } = friendsByDay(db, member)
  return { people_count: today.length, list: today.map(shownTo) }
})

handle(me.inviter_list, ({ member, db }) =>
  Object.fromEntries(
    [...friendsByDay(db, member).before].map(([ymd, friends]) => [ymd, friends.map((friend) => ({ ...shownTo(friend), ymd }))]),
  ),
)

/** By what they have done since. */
const active = (db: Db, friends: Member[]) => ({
  发布简历: friends.filter((friend) => resumeOf(db, friend)).map(shownTo),
  发布职位: friends.filter(({ member_id }) => db.posts.some((post) => post.member_id === member_id)).map(shownTo),
})

handle(me.count_mall, ({ member, db }) => active(db, friendsByDay(db, member).today))

handle(me.inviter_list_mall, ({ member, db }) =>
  Object.fromEntries([...friendsByDay(db, member).before].map(([ymd, friends]) => [ymd, active(db, friends)])),
)

handle(me.get_rate_config, () => [
  { key: 'enterprise_reference', platform_jlr_rate: 10 },
  { key: 'service_reference', platform_pic_rate: 5 },
])

const COMPANIES = 1
const storeKinds: Record<number, StoreKind> = { 2: 1, 4: 2 }

/** Companies that have settled in through the member: in their own name and that of their stores, or of their company. */
function invitedCompanies(db: Db, member: Member, asCompany: boolean): SettleInvitation[] {
  const inviters = asCompany
    ? [earnerOf('company', companyOf(db, member)?.id)]
    : [earnerOf('member', member.member_id), ...placesOf(db, member).map(({ sign_service_id }) => earnerOf('store', sign_service_id))]
  return db.companies.filter(isSettled).flatMap(({ id, company_name, phoneNumber }) => {
    const { by = '', time = 0 } = db.referrals.get(id) ?? {}
    return inviters.includes(by) ? [{ company_name, tel_num: phoneNumber, add_time: clockText(time) }] : []
  })
}

handle(index.inviteList, ({ query, member, db }) => {
  const kind = Number(query.invite_type)
  if (kind === COMPANIES) {
    const asked = db.settleInvitations.filter(({ member_id }) => member_id === member.member_id)
    return { already: invitedCompanies(db, member, !Number(query.identityType)), not: asked }
  }
  const stores = db.settledStores
    .filter(({ partner_tel, sign_service_type }) => partner_tel === member.member_mobile && sign_service_type === storeKinds[kind])
    .sort((one, other) => other.applied - one.applied)
  const listed = (isSigned: boolean) =>
    stores
      .filter(({ esign_ok_pdf_file }) => Boolean(esign_ok_pdf_file) === isSigned)
      .map(({ title, tel_num, applied }) => ({ title, tel_num, add_time: clockText(applied) }))
  return { already: listed(true), not: listed(false) }
})

handle(index.entry_intention_invite, ({ query, member, db }) => {
  db.settleInvitations.unshift({
    member_id: member.member_id,
    company_name: query.corp_name,
    add_time: clockText(unixNow()),
  })
})

handle(me.my_qrcode, ({ member }) => ({ img_url: `/images/code/${member.member_id}.svg` }))

handle(
  index.getData,
  () => ({
    city_order: areas.map(([id]) => id),
    job_type_order: trades.map(([id]) => id),
    list: trades.map(([type_id, job_name]) => ({
      type_id,
      job_name,
      city: areas.map(([area_id, area_name]) => ({ area_id, area_name, type_id, img: `/images/code/${type_id}-${area_id}.svg` })),
    })),
  }),
  { guest: true },
)

handle(index.getRecord, ({ db }) => db.groupJoins, { guest: true })

handle(index.record, ({ query, member, db }) => {
  db.groupJoins.unshift({ member_mobile: member.member_mobile, group_name: query.group_name })
})
