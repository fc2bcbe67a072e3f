import type { Flag, Id } from './values'

export interface Address {
  address_id: number
  address_realname: string
  address_mob_phone: string
  pro_name: string
  city_name: string
  area_name: string
  /** All three as one text. */
  area_info?: string
  address_detail: string
  house_number: string
  /** Name of the picked place, and its full text. */
  address_name: string
  address_name_all: string
  address_longitude: string
  address_latitude: string
  address_is_default: Flag
}

/** An address as it is saved, under names of its own. */
export interface AddressForm {
  /** Empty for a new address. */
  address_id: Id
  lon: Id
  lat: Id
  realname: string
  phone: string
  pro: string
  city: string
  area: string
  address_detail: string
  address_is_default: Flag
  house_number: string
  address_name: string
  address_name_all: string
}
