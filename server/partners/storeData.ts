import type { StaffRow, Store, StoreKind } from '../../src/api/types/stores'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail } from '../core/handle'
import { nextId } from '../core/rows'
import type { Random } from '../core/random'
import { inventSpot } from '../invent/spots'
import { type Member, memberByPart, membersLike } from '../members/memberData'

/** A service centre or a print shop that has settled in. */
export interface PartnerStore extends Omit<Store, 'distance'> {
  sign_service_type: StoreKind
  province_id: number
  city_id: number
  area_id: number
  /** Run by the platform itself. */
  isOwn: boolean
}

/** Somebody's place in a store. Members are known by their phones. */
export interface StorePerson extends Omit<StaffRow, 'bid_count' | 'bid_fee'> {
  sign_service_id: number
}

declare module '../core/db' {
  interface Db {
    stores: PartnerStore[]
    storePeople: StorePerson[]
  }
}

interface Known {
  title?: string
  kind: StoreKind
  city?: string
  district?: string
  isOwn?: boolean
}

const kindNames = { 1: '服务中心', 2: '图文店' }

function addStore(db: Db, random: Random, { kind, city, district, isOwn = false, ...known }: Known) {
  let spot = inventSpot(random, city)
  while (district && spot.city_text !== district) spot = inventSpot(random, city)
  const title = known.title ?? spot.city_value.replace('市', '') + spot.city_text.replace(/[区县市]$/, '') + kindNames[kind]
  db.stores.push({
    id: 31 + db.stores.length,
    title,
    img: `/images/shop/${31 + db.stores.length}.svg?name=${encodeURIComponent(title)}`,
    businesshour: random.chance(0.9) ? random.pick(['08:30-18:00', '09:00-18:00', '08:00-20:00']) : '',
    tel_num: random.pick(['13905310022', '0531-88990012', '13605312277', '0531-82667001']),
    address_detail: spot.office,
    address_longitude: String(spot.lng),
    address_latitude: String(spot.lat),
    position_name: '',
    sign_service_type: kind,
    province_id: spot.province_id,
    city_id: spot.city_id,
    area_id: spot.area_id,
    isOwn,
  })
}

seed('stores', [], (db, random) => {
  addStore(db, random, { kind: 1, city: '济南市', district: '历下区', title: '济南历下服务中心' })
  addStore(db, random, { kind: 1, city: '济南市', district: '历城区', title: '济南高新服务中心' })
  addStore(db, random, { kind: 2, city: '济南市', district: '槐荫区', title: '济南市槐荫区经十西路建筑工程标书图文制作与装订服务店' })
  for (const city of ['济南市', '青岛市', '北京市'])
    addStore(db, random, { kind: 1, city, isOwn: true, title: `${city.replace('市', '')}自营服务中心` })
  for (let count = 0; count < 14; count++) addStore(db, random, { kind: count % 3 ? 1 : 2, city: '济南市' })
  for (let count = 0; count < 70; count++) addStore(db, random, { kind: count % 3 ? 1 : 2 })
})

export function addPerson(db: Db, store: number, { nickname, member_mobile, member_avatar }: Member, fields: Partial<StorePerson>) {
  const person: StorePerson = {
    id: nextId(db.storePeople, 701),
    sign_service_id: store,
    name: nickname,
    tel: member_mobile,
    avatar: member_avatar,
    position: '业务员',
    add_time: unixNow(),
    ...fields,
  }
  db.storePeople.push(person)
  return person
}

seed('storePeople', [], (db, random) => {
  const head = memberByPart(db, 'serviceCentre')
  const salesman = memberByPart(db, 'serviceStaff')
  const crowd = membersLike(db, 2)
  const teams: [store: number, position: StorePerson['position'], members: Member[]][] = [
    [31, '法人', [head]],
    [31, '店长', random.some(crowd, 1)],
    [31, '业务员', [salesman, ...random.some(crowd, 11)]],
    [32, '法人', random.some(crowd, 1)],
    [32, '店长', [head]],
    [32, '业务员', random.some(crowd, 3)],
    [33, '法人', random.some(crowd, 1)],
    [33, '业务员', [head]],
  ]
  for (const [store, position, members] of teams) {
    for (const member of members) {
      addPerson(db, store, member, { position, add_time: unixNow() - random.int(20, 700) * day })
    }
  }
})

export const storeById = (db: Db, id: unknown) => db.stores.find((store) => store.id === Number(id))

export const peopleOf = (db: Db, store: unknown) => db.storePeople.filter(({ sign_service_id }) => sign_service_id === Number(store))

/** The member's places in stores: in one of them, or in all. */
export const placesOf = (db: Db, { member_mobile }: Member, store?: unknown) =>
  (store ? peopleOf(db, store) : db.storePeople).filter(({ tel }) => tel === member_mobile)

/** The legal person and the shop owner run a store. */
export const managersOf = (db: Db, store: unknown) => peopleOf(db, store).filter(({ position }) => position !== '业务员')

export const isManager = (db: Db, { member_mobile }: Member, store: unknown) =>
  managersOf(db, store).some(({ tel }) => tel === member_mobile)

export function mustManage(db: Db, member: Member, store: unknown) {
  if (!isManager(db, member, store)) fail(100, '您不是该门店的负责人')
}
