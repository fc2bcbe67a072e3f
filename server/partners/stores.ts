import { endpoints } from '../../src/api/endpoints/all'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { type Field } from '../core/fields'
import type { Member } from '../members/memberData'
import type { Point } from '../places/areas'
import { distanceBetween, pointOf } from '../places/distance'
import { addPerson, isManager, type PartnerStore, peopleOf, placesOf, storeById, type StorePerson } from './storeData'

const { me, service } = endpoints

/** Where the member looks from, if the app knows. */
const viewOf = (query: { address_longitude: Field; address_latitude: Field }) =>
  pointOf({ lng: query.address_longitude, lat: query.address_latitude })

const seenFrom = (from: Point | null) => (store: PartnerStore) => ({
  ...store,
  distance: from ? Math.round(distanceBetween(from, pointOf({ lng: store.address_longitude, lat: store.address_latitude })!) * 1000) : 0,
})

/** A store that has settled in opens once its contract is signed. */
function openSigned(db: Db, member: Member) {
  for (const store of db.settledStores) {
    if (store.member_id !== member.member_id || !store.esign_ok_pdf_file || storeById(db, store.id)) continue
    db.stores.push({
      ...store,
      img: `/images/shop/${store.id}.svg?name=${encodeURIComponent(store.title)}`,
      province_id: Number(store.province_id),
      city_id: Number(store.city_id),
      area_id: Number(store.area_id),
      isOwn: false,
    })
    addPerson(db, store.id, member, { position: '法人' })
  }
}

handle(service.my_sign_service_list, ({ member, db }) => {
  openSigned(db, member)
  const as = (position: StorePerson['position']) =>
    placesOf(db, member)
      .filter((place) => place.position === position)
      .map(({ sign_service_id }) => storeById(db, sign_service_id)!)
  const worked = ({ id, title, sign_service_type }: PartnerStore) => ({ sign_service_id: id, title, sign_service_type })
  return {
    sign_service: as('法人').map(({ id, title, sign_service_type }) => ({ id, title, sign_service_type })),
    sign_service_shopowner: as('店长').map(worked),
    sign_service_staff: as('业务员').map(worked),
    enterprise: [],
  }
})

handle(
  service.serviceList,
  ({ query, db }) => {
    const kind = db.stores.filter(({ sign_service_type }) => sign_service_type === Number(query.sign_service_type))
    const isAsked = (store: PartnerStore) =>
      (['province_id', 'city_id', 'area_id'] as const).every((key) => !query[key] || store[key] === Number(query[key])) &&
      !store.isOwn &&
      store.title.includes(query.title ?? '')
    const found = kind
      .filter(isAsked)
      .map(seenFrom(viewOf(query)))
      .sort((a, b) => a.distance - b.distance)
    return { data: pageOf(found, query), staff: kind.length * 7 + db.storePeople.length, service_count: kind.length }
  },
  { guest: true },
)

handle(service.self_sign_service_list, ({ db }) => ({ data: db.stores.filter(({ isOwn }) => isOwn).map(seenFrom(null)) }), { guest: true })

handle(
  service.serviceInfo,
  ({ query, member, db }) => {
    const store = storeById(db, query.sign_service_id) ?? fail(100, '服务中心不存在')
    return {
      ...seenFrom(viewOf(query))(store),
      member_mobile: member?.member_mobile ?? '',
      legal_name: peopleOf(db, store.id).find(({ position }) => position === '法人')?.name ?? '张玉林',
      is_power: 0,
      is_manager: 0,
      examine_video: '',
      examine_qr_code: '',
      examine_qr_url: '',
      exam_res: '',
      exam_date: '',
      exam_cert: '',
    }
  },
  { guest: true },
)

handle(me.is_manager, ({ query, member, db }) => (isManager(db, member, query.sign_service_id) ? 1 : 0))

/** With the orders that somebody looks after, and the sum of those that were won. */
function withFigures(db: Db, person: StorePerson) {
  const orders = db.dispatches.filter(
    ({ staff_tel, sign_service_id }) => staff_tel === person.tel && sign_service_id === person.sign_service_id,
  )
  const won = orders.filter(({ state }) => state === 2)
  return { ...person, bid_count: orders.length, bid_fee: String(won.reduce((sum, { bid_price }) => sum + Number(bid_price), 0)) }
}

handle(service.staff_manage, ({ query, db }) => {
  const people = peopleOf(db, query.sign_service_id)
  const staff = people.filter(({ position, name }) => position !== '法人' && name.includes(query.name ?? ''))
  const legal = people.find(({ position }) => position === '法人')
  const page = pageOf(staff, query)
  return { ...page, data: page.data.map((person) => withFigures(db, person)), legal: legal ? withFigures(db, legal) : null }
})

handle(me.get_staff_list, ({ query, db }) =>
  peopleOf(db, query.sign_service_id)
    .filter(({ name }) => name.includes(query.name ?? ''))
    .map(({ name, tel, position }) => ({ name, tel, position })),
)
