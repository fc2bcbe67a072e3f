import { addsUp } from '@/api/endpoint'
import type { Flag, Id } from '@/api/types/values'
import { get, openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'

/** Where the mall sends what somebody has bought. */
export interface BuyerAddress {
  id: number
  real_name: string
  phone: string
  province: string
  city: string
  district: string
  street: string
  detail: string
  is_default: Flag
}

/** An area with its id, from the province down in a list. */
export interface AreaStep {
  id: number
  label: string
}

export interface AddressDetail {
  real_name: string
  phone: string
  street: string
  detail: string
  is_default: Flag
  city_list: AreaStep[]
  latitude: string
  longitude: string
  city_id: number
}

export interface AddressForm {
  /** 0 for a new one. */
  id: Id
  real_name: string
  phone: string
  detail: string
  address: { province: string; city: string; district: string; street: string; city_id?: Id }
  is_default: Flag
  longitude?: string
  latitude?: string
  post_code?: string
  type?: number
}

export interface Geocoded {
  address_component: { province: string; city: string; district: string }
  address_reference?: { town?: { title: string } }
  formatted_addresses?: { recommend?: string }
}

export const addresses = {
  getAddressList: get<Paging, BuyerAddress[]>('user/address/list'),
  getAddressDetail: get<{ id: Id }, AddressDetail | null>('user/address/detail'),
  editAddress: addsUp(post<AddressForm, { id: number }>('user/address/save'), '地址保存', {
    at: 'pages_d/users/user_address_list/index',
    found: {
      in: 'getAddressList',
      query: () => ({ page: 1, limit: 50 }),
    },
  }),
  setAddressDefault: post<{ id: Id }, Nothing>('user/address/default'),
  delAddress: post<{ id: Id }, Nothing>('user/address/delete'),

  getGeocoder: openGet<{ lat: number | string; long: number | string }, Geocoded | null>('map/address'),
  /** The areas that a text names, "山东省/济南市/历下区", from the province down. */
  getCityList: get<{ address: string }, AreaStep[]>('map/areas'),
  /** One level below `pid`; 0 gives the provinces. */
  getAreaList: openGet<{ pid: Id }, (AreaStep & { value: number })[]>('map/areas_below'),
}
