import type { Paged } from '../endpoint'
import type { Flag, Id, PageQuery, Sum, UnixTime, WrittenTime } from './values'

/** 1 a service centre, 2 a print shop. */
export type StoreKind = 1 | 2

export interface StoreQuery extends PageQuery {
  province_id: Id
  city_id: Id
  area_id: Id
  sign_service_type: StoreKind
  address_longitude: Id
  address_latitude: Id
  title: string
}

export interface Store {
  id: number
  title: string
  img: string
  businesshour: string
  tel_num: string
  address_detail: string
  address_longitude: string
  address_latitude: string
  /** Metres. */
  distance: number
  /** Joined by "、". */
  position_name: string
}

export interface StoreList {
  data: Paged<Store>
  staff: number
  service_count: number
}

export interface StoreDetail extends Store {
  sign_service_type: StoreKind
  member_mobile: string
  legal_name: string
  /** 1: may see the figures and the staff. */
  is_power: Flag
  /** 1 or 2: may see the exams. */
  is_manager: number
  examine_video: string
  examine_qr_code: string
  examine_qr_url: string
  exam_res: string
  exam_date: WrittenTime
  exam_cert: string
}

/** The stores and companies that the member belongs to, by role. */
export interface MyStores {
  /** As legal person. */
  sign_service: { id: number; title: string; sign_service_type?: StoreKind }[]
  sign_service_shopowner: { sign_service_id: number; title: string; sign_service_type?: StoreKind }[]
  sign_service_staff: { sign_service_id: number; title: string; sign_service_type?: StoreKind }[]
  enterprise: { id: number; company_name: string }[]
}

export interface StaffRow {
  id: number
  name: string
  tel: string
  position: '法人' | '店长' | '业务员'
  avatar: string
  /** When they joined. */
  add_time: UnixTime
  bid_count: number
  bid_fee: Sum
}

export interface StaffList extends Paged<StaffRow> {
  legal: StaffRow | null
}

export interface NewStaff {
  sign_service_id: Id
  name: string
  tel: string
  id_card: string
}

export interface NewStaffAnswer {
  staff_id: number
  member_id: number
  bank_card: boolean
  bank_card_msg: string
}

export type Revenue = Record<'contract_fee' | 'service_fee' | 'dispatch_num' | 'sign_service_num', number>

export interface StoreInvoice {
  bid: Id
  invoice_url: string
  /** Which payment of the order, from 1. */
  price_num: number
  invoice_amount: Sum
}
