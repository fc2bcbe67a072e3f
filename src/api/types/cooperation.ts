import type { CooperationMode } from './enterprises'
import type { Flag, Id, Sum, WrittenTime } from './values'

export interface BidTaskQuery {
  page: number
  /** 0 all, else the mode. */
  type: Id
}

/** A cooperation order in the member's lists. */
export interface BidTask {
  id: number
  eid: number
  pro_name: string
  company_name: string
  type: CooperationMode
  bid_date: WrittenTime
  /** Service fee in yuan. */
  bid_amount: Sum
  /** 10 unpaid, 20 and 30 paid. */
  pay_state: 10 | 20 | 30
  /** The company's answer: 0 pending, 1 refused, 2 granted. */
  is_use: 0 | 1 | 2
  is_del: Flag
  /** Letter asked for: 0 none, 1 electronic, 2 paper. */
  power_type: 0 | 1 | 2
  /** 0 while the company has not sent it. */
  power_status: number
  /** Addresses of the letter's files, joined by ",". */
  empower?: string
  express_cname: string
  express_no: string
  /** 0 while no invoice was asked for. */
  invoice: number
}

/** The person who is authorised to act for an order. */
export interface AuthorisedPerson {
  personal_name: string
  personal_tel: string
  personal_idcard_num: string
  personal_idcard_auth: string
  personal_idcard_valid: string
  personal_idcard_face: string
  personal_idcard_back: string
  /** 1 the member, 0 a customer kept for later orders. */
  personal_self?: Flag
}

/** What is checked before an order is placed. */
export interface OrderCheck extends Omit<AuthorisedPerson, 'personal_self'> {
  /** Empty for a new order. */
  enterprise_bid_id: Id
  eid: Id
  type: CooperationMode
  pro_name: string
  pro_num: string
  pro_unit: string
  /** Addresses of files, joined by ",". */
  pro_file: string
  bid_date: WrittenTime
  bid_price: Sum
  jlr_phone: string
  sign_service_id: Id
  qua_ids: string
  qualifications: string
  per_type_ids: string
  personnel: string
  pro_longitude: Id
  pro_latitude: Id
  /** "1": the project manager must have no other project under construction. */
  personal_no_build: '0' | '1' | '2'
}

export interface CooperationOrder extends OrderCheck {
  pro_phone: string
  jlr_type: Id
  /** JSON text of the form's further fields. */
  extend_text: string
  pro_address: string
  pro_province_id: Id
  pro_city_id: Id
  pro_area_id: Id
}

export interface StoredOrder {
  id: number
  eid: number
  company_name: string
  company_address: string
  pro_name: string
  pro_unit: string
  pro_phone: string
  pro_file: string
  type: CooperationMode
  bid_date: WrittenTime
  bid_time: WrittenTime
  bid_price: Sum
  jlr_type: number
  jlr_phone: string
  jlr_name: string
  qua_ids: string
  qualifications: string
  personnel: string
  per_type_ids: string
  pro_province_id: number
  pro_city_id: number
  pro_area_id: number
  state: number
  enterprise_bid_personal: AuthorisedPerson | null
  /** JSON text with every quote written as "&quot;". */
  extend_text: string
}

export interface OrderPayment {
  need_pay_price: Sum
  type: CooperationMode
  is_use: 0 | 1 | 2
  refuse_msg: string
  /** Address of the authorisation letter; empty until there is one. */
  empower: string
  /** "2027-01-31 08:30:00" */
  payment_time: WrittenTime
}

/** A step of the company's ladder of management fees. */
export interface FeeTier {
  startAmount: number
  /** "无上限" or empty on the last one. */
  endAmount: Sum
  /** Percent. */
  parentCompanyRate: number
  platformRate?: number
}

export interface FeeInfo {
  fee_list: FeeTier[]
  /** Earlier cooperations, and their sum in yuan. */
  fee_count: number
  fee_total: Sum
}

export interface BanQuery {
  eid: Id
  qy_name?: string
  province_id?: Id
  city_id?: Id
}

/** An order with a contract, as lists have it. */
export interface ContractRow {
  id: number
  /** Where the contract is to be handed in. */
  pro_name?: string
  /** Where it is to be signed. */
  contract_title?: string
  /** 1: the member confirms what was handed in. */
  is_power?: Flag
  /** 0 until they have. */
  is_edit?: Flag
}

/** A special project whose contract is to be signed. */
export interface ContractTask {
  id: number
  contract_title: string
  /** Address of the document. */
  contract_file: string
}
