import { addresses, type AddressForm, type AreaStep } from '../../../src/mall/endpoints/addresses'
import type { Db } from '../../core/db'
import { requireFields } from '../../core/fields'
import { done, fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { type Area, areaById, areaLine, areaPoints, areas } from '../../places/areas'
import { nearestPlace } from '../../places/map'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import type { StoredAddress } from './buyerData'

const asStep = ({ area_id, area_name }: Area): AreaStep => ({ id: area_id, label: area_name })

const lineOf = (area_id: number) => Object.values(areaLine(area_id)).filter((area): area is Area => Boolean(area))

/** The lowest area that the names lead to, from the province down. */
const areaNamed = (names: string[], below = areas): Area | undefined => {
  const found = below.find(({ area_name }) => area_name === names[0])
  return found && (areaNamed(names.slice(1), found.children) ?? found)
}

type Owner = Pick<Member, 'member_id'>

export const ownAddresses = (db: Db, { member_id }: Owner) => db.buyerAddresses.filter(({ uid }) => uid === member_id)

const ownAddress = (db: Db, member: Owner, id: unknown) =>
  ownAddresses(db, member).find((address) => address.id === Number(id)) ?? fail(400, '地址不存在')

export const asAddress = ({ uid: _uid, city_id: _area, longitude: _lng, latitude: _lat, ...shown }: StoredAddress) => shown

handleMall(addresses.getAddressList, ({ query, member, db }) =>
  rowsOf(
    ownAddresses(db, member).sort((one, other) => other.is_default - one.is_default),
    query,
  ).map(asAddress),
)

handleMall(addresses.getAddressDetail, ({ query, member, db }) => {
  const { real_name, phone, detail, is_default, latitude, longitude, city_id, street } = ownAddress(db, member, query.id)
  return { real_name, phone, detail, is_default, latitude, longitude, city_id, street, city_list: lineOf(city_id).map(asStep) }
})

function makeDefault(db: Db, address: StoredAddress) {
  for (const other of db.buyerAddresses) if (other.uid === address.uid) other.is_default = other === address ? 1 : 0
}

/** Of a new address, or of one that its owner has already. */
export function saveAddress(
  db: Db,
  member: Owner,
  query: Partial<AddressForm> & Pick<AddressForm, 'real_name' | 'phone' | 'detail' | 'address'>,
) {
  requireFields(query, { real_name: '请填写收货人姓名', phone: '请填写联系电话', detail: '请填写详细地址', address: '请选择所在地区' })
  if (!/^1\d{10}$/.test(query.phone)) fail(400, '请输入正确的手机号码')
  const { province, city, district, street = '' } = query.address
  // The names say where it is: an id may still be that of the area before.
  const area = areaNamed([province, city, district]) ?? fail(400, '请选择所在地区')
  const [lng, lat] = areaPoints.get(area.area_id)!
  const fields = {
    real_name: query.real_name,
    phone: query.phone,
    detail: query.detail,
    province,
    city,
    district,
    street,
    city_id: area.area_id,
    longitude: query.longitude || String(lng),
    latitude: query.latitude || String(lat),
  }
  const isFirst = !ownAddresses(db, member).length
  let address = Number(query.id) ? ownAddress(db, member, query.id) : undefined
  if (address) {
    Object.assign(address, fields)
  } else {
    address = { id: nextId(db.buyerAddresses, 301), uid: member.member_id, is_default: 0, ...fields }
    db.buyerAddresses.push(address)
  }
  if (isFirst || Number(query.is_default)) makeDefault(db, address)
  else address.is_default = 0
  return done({ id: address.id }, '保存成功')
}

handleMall(addresses.editAddress, ({ query, member, db }) => saveAddress(db, member, query))

handleMall(addresses.setAddressDefault, ({ query, member, db }) => {
  makeDefault(db, ownAddress(db, member, query.id))
  return null
})

handleMall(addresses.delAddress, ({ query, member, db }) => {
  db.buyerAddresses.splice(db.buyerAddresses.indexOf(ownAddress(db, member, query.id)), 1)
  return done(null, '删除成功')
})

handleMall(addresses.getGeocoder, ({ query }) => {
  const { pname, cityname, adname, name } = nearestPlace([Number(query.long), Number(query.lat)]) ?? fail(400, '定位失败')
  return {
    address_component: { province: pname, city: cityname, district: adname },
    address_reference: { town: { title: '' } },
    formatted_addresses: { recommend: name },
  }
})

handleMall(addresses.getCityList, ({ query }) => {
  const area = areaNamed(String(query.address).split('/'))
  return area ? lineOf(area.area_id).map(asStep) : []
})

handleMall(addresses.getAreaList, ({ query }) => {
  const pid = Number(query.pid)
  return (pid ? (areaById.get(pid)?.children ?? []) : areas).map((area) => ({ ...asStep(area), value: area.area_id }))
})
