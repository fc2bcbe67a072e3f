import { endpoints } from '../../src/api/endpoints/all'
import type { Address, AddressForm } from '../../src/api/types/addresses'
import { type Db, seed } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { areaById } from '../places/areas'
import { inventSpot } from '../invent/spots'
import type { Member } from './memberData'

const { me } = endpoints

type StoredAddress = Address & { member_id: number }

declare module '../core/db' {
  interface Db {
    addresses: StoredAddress[]
  }
}

seed('addresses', [], (db, random) => {
  for (const { member_id, nickname, member_mobile, part } of db.members.filter((member) => member.part)) {
    if (part === 'newcomer') continue
    for (const [index, house_number] of ['3号楼1单元502', '项目部办公室'].entries()) {
      const spot = inventSpot(random)
      db.addresses.push({
        member_id,
        address_id: 801 + db.addresses.length,
        address_realname: nickname,
        address_mob_phone: member_mobile,
        pro_name: areaById.get(spot.province_id)!.area_name,
        city_name: spot.city_value,
        area_name: spot.city_text,
        address_detail: spot.site + house_number,
        house_number,
        address_name: spot.site,
        address_name_all: spot.site,
        address_longitude: String(spot.lng),
        address_latitude: String(spot.lat),
        address_is_default: index ? 0 : 1,
      })
    }
  }
})

const ownAddresses = (db: Db, { member_id }: Member) => db.addresses.filter((each) => each.member_id === member_id)

const ownAddress = (db: Db, member: Member, id: unknown) =>
  ownAddresses(db, member).find(({ address_id }) => address_id === Number(id)) ?? fail(100, '地址不存在')

const shown = ({ member_id: _, ...address }: StoredAddress) => ({
  ...address,
  area_info: [address.pro_name, address.city_name, address.area_name].join(' '),
})

function readForm(form: AddressForm): Omit<StoredAddress, 'member_id' | 'address_id'> {
  requireFields(form, { realname: '请输入联系人', phone: '请输入手机号', address_detail: '请选择地址' })
  const { address_detail, house_number, address_name, address_name_all } = form
  return {
    address_realname: form.realname,
    address_mob_phone: form.phone,
    pro_name: form.pro,
    city_name: form.city,
    area_name: form.area,
    address_detail,
    house_number,
    address_name,
    address_name_all,
    address_longitude: String(form.lon),
    address_latitude: String(form.lat),
    address_is_default: Number(form.address_is_default) ? 1 : 0,
  }
}

handle(me.addressList, ({ member, db }) => ownAddresses(db, member).map(shown))

handle(me.addressDetail, ({ query, member, db }) => shown(ownAddress(db, member, query.address_id)))

handle(me.addressAdd, ({ query, member, db }) => {
  const fields = readForm(query)
  const own = ownAddresses(db, member)
  if (fields.address_is_default) for (const each of own) each.address_is_default = 0
  if (query.address_id) Object.assign(ownAddress(db, member, query.address_id), fields)
  else db.addresses.push({ ...fields, member_id: member.member_id, address_id: 801 + db.addresses.length })
})

handle(me.addressDel, ({ query, member, db }) => {
  const address = ownAddress(db, member, query.address_id)
  db.addresses = db.addresses.filter((each) => each !== address)
})
