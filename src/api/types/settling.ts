import type { Paged } from '../endpoint'
import type { StoreKind } from './stores'
import type { Flag, Id, WrittenTime } from './values'

/** What was read from the picture of a card or licence; each kind fills its own fields. */
export interface PictureReading {
  /** ID card, face side. */
  name: string
  idNumber: string
  address: string
  /** ID card, back. */
  issueAuthority: string
  validPeriod: string
  /** Business licence. */
  companyName: string
  creditCode: string
  legalPerson: string
  registeredCapital: string
  businessAddress: string
  businessScope: string
  RegistrationDate: WrittenTime
  issueDate: WrittenTime
}

interface StoreForm {
  sign_service_type: StoreKind
  title: string
  legal_name: string
  tel_num: string
  company_address: string
  address_detail: string
  address_longitude: Id
  address_latitude: Id
  province_id: Id
  city_id: Id
  area_id: Id
  businesshour: string
  /** The inviter. */
  partner_tel: string
  partner_sign_service_id: Id
  sourceType: 'app' | 'pc'
  id_card_num: string
  id_card_address: string
  id_card_ks_time: WrittenTime
  id_card_js_time: WrittenTime
  id_card_a: string
  id_card_b: string
  legal_card_number: string
  legal_bank_name: string
  legal_bank_card_phone: string
  img?: string
}

export interface PersonalStoreForm extends StoreForm {
  types: 2
  manage_name: string
}

export interface CompanyStoreForm extends StoreForm {
  types: 1
  /** The personal store that is upgraded. */
  sign_service_id: Id
  company_name: string
  business_licence_number: string
  business_license_img: string
  legal_phone: string
  id_card_organ: string
  bank_account_name: string
  bank_name: string
  bank_account_number: string
  position: string
  /** Always empty; the server wants them named. */
  personal_id_face: string
  personal_id_back: string
  personal_id: string
  validPeriod: string
  deposit_bank: string
  phone: string
}

export interface SettledStoreQuery {
  /** 0 both editions, 1 company, 2 personal. */
  types: 0 | 1 | 2
  sign_service_type: StoreKind
  page?: number
}

export interface SettledStore {
  id: number
  title: string
  types: 1 | 2
  /** 0 under review, 1 approved, 2 rejected. */
  sign_service_state: 0 | 1 | 2
  sign_service_state_fail_reason: string
  businesshour: string
  tel_num: string
  company_address: string
  address_detail: string
  address_longitude: string
  address_latitude: string
  province_id: Id
  city_id: Id
  area_id: Id
  legal_name: string
  staff_count: number
  /** Addresses of the signed contract, joined by ",". */
  esign_ok_pdf_file: string
  position_name: string
}

export interface SettleApplication {
  id: number
  /** What is applied for, from 1 to 8. */
  type: number
  types: Flag
  /** 0 none, 1 under review, 2 approved, 3 rejected. */
  state: 0 | 1 | 2 | 3
  /** "00": an agreement waits to be signed. */
  apply_status: string
  ums_reg_id: string
  /** JSON text of the form. */
  textcon: string
  /** Submitted, approved, rejected: "2025-03-08 09:30:00". */
  add_time?: WrittenTime
  tg_time: WrittenTime
  bh_time: WrittenTime
  fail_reason: string
  bh_note: string
}

export type SettleApplications = Pick<Paged<Pick<SettleApplication, 'id' | 'type' | 'add_time' | 'state'>>, 'data'>

export interface CompanyIntention {
  corp_name: string
  legal: string
  phone: string
  lead: string
  empower_tel: string
  empower_name: string
}

export interface AreaNames {
  province_name: string
  city_name: string
  area_name: string
}

export interface AreaIds {
  province_id: number
  city_id: number
  area_id: number
}
