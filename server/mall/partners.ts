import { type PartnerReview, partners } from '../../src/mall/endpoints/partners'
import type { AreaStep } from '../../src/mall/endpoints/addresses'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { done, fail } from '../core/handle'
import { nextId } from '../core/rows'
import { useCode } from '../members/login'
import { type Member, memberByPart } from '../members/memberData'
import { handleMall } from './handle'

type Kind = 'franchise' | 'supplier' | 'agent'

interface Application {
  id: number
  uid: number
  kind: Kind
  status: number
  system_name: string
  name: string
  phone: string
  address: AreaStep[]
  detail: string
  images: string[]
  fail_msg: string
  time: number
  status_time: number
}

declare module '../core/db' {
  interface Db {
    mallApplications: Application[]
    /** Who has asked to become a distributor. */
    distributors: Set<number>
  }
}

const LOGIN_CODE = 2
const BY_CODE = '请输入验证码'

seed('distributors', new Set())
seed('mallApplications', [], (db) => {
  const { member_id: uid, nickname: name, member_mobile: phone } = memberByPart(db, 'worker')
  const cases: [Kind, number, string][] = [
    ['franchise', 1, '陈工劳保历下店'],
    ['franchise', 2, '陈工五金店'],
    ['supplier', 1, '济南恒固五金厂'],
    ['supplier', 0, '济南鲁新建材厂'],
    ['agent', 2, '历下区代理'],
  ]
  for (const [place, [kind, status, system_name]] of cases.entries()) {
    const time = unixNow() - (20 - place * 3) * day
    db.mallApplications.push({
      id: place + 1,
      uid,
      kind,
      status,
      system_name,
      name,
      phone,
      address: [
        { id: 1, label: '山东省' },
        { id: 2, label: '济南市' },
        { id: 3, label: '历下区' },
      ],
      detail: '经十路9777号',
      images: ['/images/licence/1.svg?name=营业执照'],
      fail_msg: status === 2 ? '营业执照照片不清晰，请重新上传' : '',
      time,
      status_time: status ? time + 2 * day : 0,
    })
  }
})

const own = (db: Db, { member_id }: Member, kind: Kind) =>
  db.mallApplications.filter((each) => each.uid === member_id && each.kind === kind)
const ownOne = (db: Db, member: Member, kind: Kind, id: unknown) =>
  own(db, member, kind).find((each) => each.id === Number(id)) ?? fail(400, '申请不存在')

const asReview = ({ id, kind, status, time, status_time, fail_msg }: Application): PartnerReview => ({
  status,
  add_time: clockText(time).slice(0, 16),
  status_time: status_time ? clockText(status_time).slice(0, 16) : '',
  ...(kind === 'agent' ? { refusal_reason: fail_msg } : { fail_msg }),
  ...(status === 1 && { url: 'https://partner.example.com', account: `shop${id}`, pwd: `Gd${id}7264` }),
})

const asRows = (rows: Application[]) =>
  rows.map(({ id, status, system_name, time }) => ({ id, status, system_name, add_time: clockText(time).slice(0, 16) }))

handleMall(partners.storeRecordList, ({ member, db }) => asRows(own(db, member, 'franchise')))
handleMall(partners.recordList, ({ member, db }) => asRows(own(db, member, 'supplier')))

handleMall(partners.getStoreApply, ({ query, member, db }) => {
  const found = ownOne(db, member, 'franchise', query.id)
  const { system_name, name, phone, images, address, detail } = found
  return { ...asReview(found), system_name, name, phone, images, address, detail }
})
handleMall(partners.getSupplierApply, ({ query, member, db }) => {
  const found = ownOne(db, member, 'supplier', query.id)
  const { system_name, name, phone, images } = found
  return { ...asReview(found), system_name, name, phone, images }
})
handleMall(partners.getAgentApply, ({ query, member, db }) => asReview(ownOne(db, member, 'agent', query.id)))

type Fields = Pick<Application, 'system_name' | 'name' | 'phone' | 'images'> & Partial<Pick<Application, 'address' | 'detail'>>

/** A refused application is sent again in its place. */
function apply(db: Db, member: Member, kind: Kind, id: unknown, { system_name, name, phone, images, address = [], detail = '' }: Fields) {
  if (!system_name || !name || !phone || !images?.length) fail(400, '请填写完整')
  const fields = { system_name, name, phone, images, address, detail, status: 0, fail_msg: '', time: unixNow(), status_time: 0 }
  const earlier = Number(id) ? ownOne(db, member, kind, id) : undefined
  if (earlier?.status === 1) fail(400, '申请已通过，不能修改')
  if (earlier) Object.assign(earlier, fields)
  else db.mallApplications.unshift({ id: nextId(db.mallApplications), uid: member.member_id, kind, ...fields })
  return done({ id: earlier?.id ?? db.mallApplications[0]!.id }, '申请已提交')
}

handleMall(partners.storeApply, ({ query, member, db }) => apply(db, member, 'franchise', query.id, query))

handleMall(partners.supplierApply, ({ query, member, db }) => {
  useCode(db, query.phone, LOGIN_CODE, query.captcha || fail(400, BY_CODE))
  return apply(db, member, 'supplier', query.id, query)
})

handleMall(partners.getDistributorInfo, () => ({
  brokeragePrice: 500,
  menus: ['分享赚佣金', '专属优惠', '新品试用', '专属客服'].map((label, place) => ({
    label,
    pic: `/images/goods/${['card-orange', 'code', 'drill', 'glove'][place]}.svg`,
  })),
}))

handleMall(partners.distributorApply, ({ query, member, db }) => {
  useCode(db, query.phone, LOGIN_CODE, query.code || fail(400, BY_CODE))
  if (db.distributors.has(member.member_id)) fail(400, '申请正在审核中')
  db.distributors.add(member.member_id)
  return done(null, '申请已提交')
})
