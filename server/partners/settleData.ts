import type { SettleApplication, SettledStore } from '../../src/api/types/settling'
import type { StoreKind } from '../../src/api/types/stores'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { nextId } from '../core/rows'
import type { Random } from '../core/random'
import { inventSpot } from '../invent/spots'
import type { Part } from '../members/cast'
import { type Member, memberByPart } from '../members/memberData'

export interface OwnStore extends SettledStore {
  member_id: number
  /** Phone of who invited to it. */
  partner_tel: string
  /** When they applied. */
  applied: number
  sign_service_type: StoreKind
}

interface OwnApplication extends SettleApplication {
  member_id: number
}

declare module '../core/db' {
  interface Db {
    settledStores: OwnStore[]
    settleApplications: OwnApplication[]
  }
}

const kindNames = { 1: '服务中心', 2: '图文店' }

/** The signed contract and its appendix. */
export const contract = '/images/page/4.png?name=入驻合同,/images/page/5.png?name=分账协议,'

export function addStore(db: Db, { member_id }: { member_id: number }, fields: Partial<OwnStore>) {
  const store: OwnStore = {
    id: nextId(db.settledStores, 901),
    member_id,
    sign_service_type: 1,
    types: 2,
    title: '',
    sign_service_state: 0,
    sign_service_state_fail_reason: '',
    businesshour: '-',
    tel_num: '',
    company_address: '',
    address_detail: '',
    address_longitude: '',
    address_latitude: '',
    province_id: '',
    city_id: '',
    area_id: '',
    legal_name: '',
    staff_count: 0,
    esign_ok_pdf_file: '',
    position_name: '',
    partner_tel: '',
    applied: unixNow(),
    ...fields,
  }
  db.settledStores.unshift(store)
  return store
}

function inventStore(db: Db, random: Random, member: Member, fields: Partial<OwnStore>) {
  const spot = inventSpot(random, '济南市')
  const street = spot.office.match(/[区县市]([^区县市]+?)\d/)?.[1] ?? ''
  addStore(db, member, {
    title: `济南市${spot.city_text}${street}${kindNames[fields.sign_service_type ?? 1]}`,
    businesshour: '08:30-18:00',
    tel_num: member.member_mobile,
    company_address: `山东省济南市${spot.city_text}`,
    address_detail: spot.office,
    address_longitude: String(spot.lng),
    address_latitude: String(spot.lat),
    province_id: spot.province_id,
    city_id: spot.city_id,
    area_id: spot.area_id,
    legal_name: member.nickname,
    partner_tel: memberByPart(db, 'serviceCentre').member_mobile,
    applied: unixNow() - random.int(20, 400) * day,
    ...fields,
  })
}

const approved = { sign_service_state: 1 } as const

/** What each of these members has settled in, the oldest first. */
const stores: Partial<Record<Part, Partial<OwnStore>[]>> = {
  storeInReview: [{}, { sign_service_type: 2 }],
  storeRefused: [{ sign_service_state: 2, sign_service_state_fail_reason: '门店照片与经营地址不一致，请核对后重新提交' }],
  storeToSign: [{ ...approved, types: 1 }, approved],
  storeSigned: [
    { ...approved, types: 1, esign_ok_pdf_file: contract },
    { ...approved, sign_service_type: 2, esign_ok_pdf_file: contract },
    ...Array<Partial<OwnStore>>(12).fill({ ...approved, esign_ok_pdf_file: contract }),
  ],
}

seed('settledStores', [], (db, random) => {
  for (const [part, rows] of Object.entries(stores)) {
    for (const row of rows) inventStore(db, random, memberByPart(db, part as Part), row)
  }
  const [centre] = db.stores
  inventStore(db, random, memberByPart(db, 'serviceCentre'), {
    ...approved,
    ...centre,
    types: 1,
    esign_ok_pdf_file: contract,
    partner_tel: '',
  })
})

/** An application of a kind from 1 to 8; a newer one of the same kind takes its place. */
export function apply(db: Db, { member_id }: { member_id: number }, fields: Partial<OwnApplication>) {
  const id = nextId(db.settleApplications, 401)
  const application: OwnApplication = {
    id,
    member_id,
    type: 1,
    types: 0,
    state: 1,
    apply_status: '',
    ums_reg_id: `reg${id}`,
    textcon: '',
    add_time: clockText(unixNow()),
    tg_time: '',
    bh_time: '',
    fail_reason: '',
    bh_note: '',
    ...fields,
  }
  db.settleApplications = [
    application,
    ...db.settleApplications.filter((each) => each.member_id !== member_id || each.type !== application.type),
  ]
  return application
}

const daysAgo = (days: number) => clockText(unixNow() - days * day)
const inReview = () => ({ add_time: daysAgo(1) })
const refused = () => ({ state: 3, add_time: daysAgo(5), bh_time: daysAgo(3) }) as const
const passed = () => ({ state: 2, add_time: daysAgo(30), tg_time: daysAgo(28) }) as const

seed('settleApplications', [], (db) => {
  const applications: Partial<Record<Part, Partial<OwnApplication>[]>> = {
    storeInReview: [inReview(), { ...inReview(), type: 3 }],
    storeRefused: [
      { ...refused(), type: 8, bh_note: '升级资料不全，请补充营业执照' },
      {
        ...refused(),
        fail_reason: '企业名称与营业执照不一致',
        textcon: JSON.stringify({ corp_name: '山东泰岳建设集团有限公司', phone: '13800000022' }),
      },
    ],
    storeToSign: [{ apply_status: '00', add_time: daysAgo(2) }],
    storeSigned: [passed(), ...[2, 3, 4, 5, 6, 7, 8].map((type) => ({ ...passed(), type }))],
  }
  for (const [part, rows] of Object.entries(applications)) {
    for (const row of rows) apply(db, memberByPart(db, part as Part), row)
  }
})
