import type { CooperationMode } from './enterprises'
import type { Flag, Id, PageQuery, Sum, UnixTime, WrittenTime } from './values'

/** Whose smart office the member may open, and what waits there. */
export interface OfficeAccess {
  list: { company_name: string; business_licence_number: string; eid: number }[]
  can_see_app: boolean
  current_info: { eid?: number }
  /** Number of things to do. */
  index_daiban: number
}

export interface OfficeMenuEntry {
  menu_id: number
  menu_name: string
  update_time?: WrittenTime
}

export interface AssignedCompanyQuery extends PageQuery {
  corp_name: string
  sign_service_id: Id
  /** 11 waiting, 20 accepted, 3 refused. */
  status: 3 | 11 | 20
}

/** A construction company that the platform assigned to a service centre. */
export interface AssignedCompany {
  id: number
  eid: number
  corp_name: string
  phone: string
  /** From 20 to 90: how far the company has come since it was accepted. */
  status: number
  lead_assign_time: UnixTime
  lead_name: string
  lead_tel: string
}

export interface AssignedCompanyDetailQuery extends PageQuery {
  eid: Id
  type: CooperationMode
  pro_name: string
  jlr_name: string
}

export interface AssignedCompanyDetail {
  enterprise: Record<'company_name' | 'alias_name' | 'business_sphere' | 'legalPersonName' | 'phoneNumber' | 'email', string> &
    Record<'fromTime' | 'toTime', WrittenTime>
  /** Pictures of the shop front and of the premises, joined by ",". */
  mtfile: string
  csfile: string
  bid: {
    data: { id: number; pro_name: string; bid_date: WrittenTime; jlr_name: string; bid_fee: string }[]
    total: number
  }
  /** Numbers of tender and of construction cooperations. */
  type1: number
  type2: number
}

export interface JointRequestQuery {
  page: number
  eid: Id
  /** 0 to decide, 1 refused, 2 agreed. */
  use_state: 0 | 1 | 2
  /** Letters of agreed requests: 0 not asked for, 1 to be sent, 2 sent. */
  power_state: 0 | 1 | 2
  /** 0 any, 1 electronic, 2 paper. */
  power_type: 0 | 1 | 2
}

/** A customer's request to use the company's qualifications. */
export interface JointRequest {
  bid: number
  eid: number
  pro_name: string
  show_service_price: Sum
  type: CooperationMode
  bid_date: WrittenTime
  /** Joined by ",". */
  qualifications: string
  personal_can_use: number
  personal_total: number
  power_type: 0 | 1 | 2
  power_status: Flag
  member_address: Record<'address_realname' | 'address_mob_phone' | 'area_info' | 'address_detail', string>
  express_cname: string
  express_no: string
  empower: string
}

/** Files come as addresses joined by "," or as a list. */
type Files = string | { url: string }[]

export interface JointRequestDetail {
  info: {
    pro_num: string
    pro_name: string
    pro_unit: string
    pro_address: string
    type: CooperationMode
    bid_date: WrittenTime
    bid_price: Sum
    pro_file: Files
    service_fee: Sum
    /** 10 unpaid. */
    pay_state: number
    payment_code: string
    payment_time: WrittenTime
    qualifications: string
    /** 0 to decide, 1 refused, 2 agreed. */
    is_use: 0 | 1 | 2
    power_type: 0 | 1 | 2
    power_status: Flag
    personnel: string
    personal_no_build: Flag
    /** 2: the bid was won. */
    state: number
    bid_fee: Sum
    plat_fee_total: Sum
    confirm_price_num: number
  }
  /** The customer. */
  shouquanren?: { name: string; personal_id: string; bid_count: number; bid_fee_count: string }
  /** Staff that can be assigned; `zhipai` 1 marks the assigned. */
  person_list: { id: number; humanName: string; registerType: string; zhipai: Flag }[]
  /** Construction contract. */
  shigonghetong: Files
  payment_price_arr: Sum[]
  price_time_arr: { payment_price: string; price_amount: string; rate: string; price_time: WrittenTime }[]
}

export interface JointDecision {
  bid: Id
  /** 1 refuse, 2 agree. */
  is_use: 1 | 2
  refuse_msg: string
  /** Ids of the assigned staff, joined by ",". */
  zhipairenyaun?: string
}

export interface EmpowerLetter {
  bid: Id
  express_cname: string
  express_no: string
  empower: string
}

export interface CustomerInvoice {
  id: number
  pro_name: string
  invoice_amount: Sum
  /** 1 a company. */
  title_type: number
  title_name: string
  title_code: string
  title_bank_name: string
  title_bank_account: string
  title_reg_addr: string
  title_company_phone: string
  phone: string
  email: string
  issued_time: UnixTime
}

export interface SettlementQuery extends PageQuery {
  eid: number
  pro_name: string
}

export interface LicenceFeeRow {
  pro_name: string
  service_fee: Sum
  jiesuan_price_fee: Sum
  jiesuan_time: WrittenTime
}

export interface ManagementFeeRow {
  pro_name: string
  plat_fee_total: Sum
  pay_price_num: number
  confirm_price_num: number
  jiesuan_price_fee: Sum
  next_need_pay_price: Sum
  conform_price_time: WrittenTime
}
