import type { Part } from '../../members/cast'
import { type Db, seed } from '../../core/db'
import { inventSpot } from '../../invent/spots'
import { type Member, memberByPart } from '../../members/memberData'

/** A store of the mall. */
export interface StoredShop {
  id: number
  name: string
  /** As "山东省济南市历下区", and what follows. */
  address: string
  detailed_address: string
  day_start: string
  day_end: string
  phone: string
  latitude: string
  longitude: string
  introduction: string
  province_id: number
  city_id: number
  area_id: number
  /** The layout of its home. */
  home_style: 1 | 2
}

/** Somebody who works in a store. Drivers bring its orders, and do nothing else there. */
interface ShopClerk {
  id: number
  store_id: number
  uid: number
  staff_name: string
  phone: string
  avatar: string
  is_manager: 0 | 1
  is_driver: 0 | 1
}

declare module '../../core/db' {
  interface Db {
    shops: StoredShop[]
    shopClerks: ShopClerk[]
    /** Those who run the whole mall, by their `member_id`. */
    mallAdmins: number[]
  }
}

/** The first is run by the members of the README; the goods name the others by their place. */
const known: [name: string, city: string, trade: string][] = [
  ['匠安劳保专营店', '济南市', '安全帽、手套、劳保鞋、高空防护，量大可开专票'],
  ['泉城建材商行', '济南市', '水泥、砂浆、木方，工地直送'],
  ['鲁钢钢材配送站', '济南市', '螺纹钢、型钢、脚手架管，可切割'],
  ['力匠五金工具店', '济南市', '手动工具、电动工具销售和维修'],
  ['岱山石水泥经销部', '济南市', '散装、袋装水泥，当日送达'],
  ['青岛鲁钢仓储店', '青岛市', '钢材现货，支持自提'],
  ['森垒建筑模板木方脚手板长期批发直销配送中心', '济南市', '覆膜模板、松木方，长期供应工地'],
  ['稳达脚手架租售中心', '青岛市', '移动脚手架、盘扣架，租售皆可'],
  ['彩筑涂料旗舰店', '北京市', '内外墙涂料，免费调色'],
  ['雨固防水材料店', '石家庄市', '防水涂料、卷材，提供施工指导'],
  ['亮工电料行', '郑州市', '电线电缆、配电箱、工地照明'],
  ['顺泉管业直营店', '南京市', '给排水管材管件，工程配送'],
]

seed('shops', [], (db, random) => {
  for (const [name, city, trade] of known) {
    const { province_id, city_id, area_id, office, city_text, lng, lat } = inventSpot(random, city)
    const [area = '', street = ''] = office.split(new RegExp(`(?<=${city_text})`))
    db.shops.push({
      id: db.shops.length + 1,
      name,
      address: area,
      detailed_address: street,
      day_start: random.pick(['07:00', '07:30', '08:00']),
      day_end: random.pick(['18:30', '19:00', '20:00']),
      phone: `0531-8${random.int(200_0000, 899_9999)}`,
      latitude: String(lat),
      longitude: String(lng),
      introduction: `${name}，主营${trade}。`,
      province_id,
      city_id,
      area_id,
      home_style: db.shops.length % 2 ? 2 : 1,
    })
  }
})

const ownTeam: [Part, Partial<ShopClerk>][] = [
  ['shopkeeper', { is_manager: 1 }],
  ['shopClerk', {}],
  ['otherClerk', {}],
  ['shopDriver', { is_driver: 1 }],
]

seed('shopClerks', [], (db) => {
  for (const [part, fields] of ownTeam) {
    const { member_id, nickname, member_mobile, member_avatar } = memberByPart(db, part)
    db.shopClerks.push({
      id: 51 + db.shopClerks.length,
      store_id: 1,
      uid: member_id,
      staff_name: nickname,
      phone: member_mobile,
      avatar: member_avatar,
      is_manager: 0,
      is_driver: 0,
      ...fields,
    })
  }
})

seed('mallAdmins', [], (db) => {
  db.mallAdmins.push(memberByPart(db, 'mallAdmin').member_id)
})

export const shopById = (db: Db, id: unknown) => db.shops.find((shop) => shop.id === Number(id))

export const shopPicture = ({ id, name }: StoredShop) => `/images/shop/${id}.svg?name=${encodeURIComponent(name)}`

/** What the buyer reads as the seller. */
export const sellerName = (db: Db, store_id: number) => shopById(db, store_id)?.name ?? '商城自营'

/** The member's place in a store. */
export const clerkOf = (db: Db, { member_id }: Member) => db.shopClerks.find(({ uid }) => uid === member_id)

export const isMallAdmin = (db: Db, { member_id }: Member) => db.mallAdmins.includes(member_id)
