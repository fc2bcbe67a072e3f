import type { InvoiceForm } from '../../../src/mall/endpoints/invoices'
import type { ExtraField } from '../../../src/mall/endpoints/orders'
import { type Db, seed } from '../../core/db'
import type { Random } from '../../core/random'
import { inventCreditCode } from '../../invent/creditCodes'
import { inventSpot } from '../../invent/spots'
import type { Member } from '../../members/memberData'
import { areaById } from '../../places/areas'

/** What the mall keeps of somebody who buys there; name, phone and picture are the member's. */
export interface Buyer {
  /** The `member_id`. */
  uid: number
  /** The balance, in yuan. */
  now_money: number
  /** Of what they have earned by their friends. */
  taken_commission: number
  integral: number
  exp: number
  /** Pays for the membership that has prices of its own. */
  is_money_level: 0 | 1
  bar_code: string
  /** What the mall asked besides. */
  extend_info: ExtraField[]
}

export interface StoredAddress {
  id: number
  uid: number
  real_name: string
  phone: string
  province: string
  city: string
  district: string
  street: string
  detail: string
  /** Of the district. */
  city_id: number
  longitude: string
  latitude: string
  is_default: 0 | 1
}

export type StoredHeader = Omit<InvoiceForm, 'id' | 'is_default'> & { id: number; uid: number; is_default: 0 | 1 }

declare module '../../core/db' {
  interface Db {
    buyers: Buyer[]
    buyerAddresses: StoredAddress[]
    invoiceHeaders: StoredHeader[]
  }
}

/** Who registers begins with these. */
export const newcomerPoints = 100

const newBuyer = (uid: number, fields: Partial<Buyer> = {}): Buyer => ({
  uid,
  now_money: 0,
  taken_commission: 0,
  integral: newcomerPoints,
  exp: 0,
  is_money_level: 0,
  bar_code: `62${String(uid * 7919).padStart(10, '0')}`,
  extend_info: [],
  ...fields,
})

const playing: Partial<Record<NonNullable<Member['part']>, Partial<Buyer>>> = {
  newcomer: {},
  worker: { now_money: 128.5, integral: 860, exp: 1280, is_money_level: 1 },
  promoter: { now_money: 46 },
  employer: { now_money: 5260, integral: 12_400, exp: 8600, is_money_level: 1 },
}

/** How many members of the crowd buy here, too. */
const crowd = 120

seed('buyers', [], (db, random) => {
  const others = db.members.filter(({ part, nickname }) => !part && nickname).slice(0, crowd)
  for (const { member_id, part } of [...db.members.filter((member) => member.part), ...others]) {
    const usual = {
      now_money: random.int(0, 900),
      integral: random.int(0, 3000),
      exp: random.int(0, 6000),
      is_money_level: random.chance(0.3) ? (1 as const) : (0 as const),
    }
    db.buyers.push(newBuyer(member_id, (part && playing[part]) ?? usual))
  }
})

/** Every member can buy: who never did begins with nothing. */
export function buyerOf(db: Db, uid: number) {
  const known = db.buyers.find((buyer) => buyer.uid === uid)
  if (known) return known
  const buyer = newBuyer(uid)
  db.buyers.push(buyer)
  return buyer
}

export function inventAddress(
  random: Random,
  { member_id, nickname, member_mobile, city }: Member,
  house: string,
): Omit<StoredAddress, 'id' | 'is_default'> {
  const spot = inventSpot(random, city || undefined)
  const [area = '', detail = ''] = spot.address.split(new RegExp(`(?<=${spot.city_text})`))
  const [street = '', site] = detail.split(/(?<=街道|镇|乡)/)
  return {
    uid: member_id,
    real_name: nickname,
    phone: member_mobile,
    province: areaById.get(spot.province_id)!.area_name,
    city: spot.city_value,
    district: spot.city_text,
    street: site ? street : '',
    detail: (site ?? (detail || area)) + house,
    city_id: spot.area_id,
    longitude: String(spot.lng),
    latitude: String(spot.lat),
  }
}

seed('buyerAddresses', [], (db, random) => {
  for (const member of db.members.filter(({ part }) => part && part !== 'newcomer')) {
    for (const [place, house] of ['项目部材料库', '3号楼1单元502'].entries()) {
      db.buyerAddresses.push({ id: 301 + db.buyerAddresses.length, ...inventAddress(random, member, house), is_default: place ? 0 : 1 })
    }
  }
})

export const addressText = ({ province, city, district, street, detail }: StoredAddress) =>
  (province === city ? '' : province) + city + district + street + detail

seed('invoiceHeaders', [], (db, random) => {
  const none = { duty_number: '', tell: '', bank: '', card_number: '', address: '' }
  for (const { member_id: uid, nickname, member_mobile, part } of db.members) {
    if (part !== 'worker' && part !== 'employer') continue
    const own = { uid, drawer_phone: member_mobile, email: `${member_mobile}@example.com` }
    const company = {
      name: '山东泰和建筑劳务有限公司',
      duty_number: inventCreditCode(random, '济南市'),
      tell: '053188012345',
      bank: '中国建设银行济南历下支行',
      card_number: '37001618808050123456',
      address: '济南市历下区经十路9777号',
    }
    const id = 501 + db.invoiceHeaders.length
    db.invoiceHeaders.push({ id, ...own, ...none, type: 1, header_type: 1, name: nickname, is_default: 1 })
    if (part === 'employer') {
      db.invoiceHeaders.push(
        { id: id + 1, ...own, ...company, type: 1, header_type: 2, is_default: 0 },
        { id: id + 2, ...own, ...company, type: 2, header_type: 2, is_default: 0 },
      )
    }
  }
})
