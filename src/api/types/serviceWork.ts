import type { Paged } from '../endpoint'
import type { CooperationMode } from './enterprises'
import type { Flag, Id, Sum, UnixTime, WrittenTime } from './values'

/** The member's projects by state. */
export interface ProjectCounts {
  wait_count: number
  bid_count: number
  bid_finish_count: number
  no_bid_count: number
}

/**
 * As what a partner looks at an order: 1 manager, 2 who has brought the company in, 3 and 4 who has invited centres
 * and managers, 5 salesman, 6 legal person or shop owner of a service centre.
 */
export type ManagerType = 1 | 2 | 3 | 4 | 5 | 6

/** 0 to be accepted, 1 result open, 2 being paid, 3 won, 4 lost. */
export type OrderStage = 0 | 1 | 2 | 3 | 4

/** What narrows a list of orders. */
export interface OrderFilter {
  pro_num: string
  /** Who invites tenders: 0 anybody, 1 companies, 2 the government. */
  pro_unit: Id
  /** 0 any result, 1 open, 2 won, 3 lost. */
  is_bid: Id
  bid_date_start: string
  bid_date_end: string
  company_name: string
}

export interface OrderQuery extends Partial<OrderFilter> {
  page: number
  pro_name: string
  manager_type: ManagerType
  type: OrderStage
  sign_service_id?: Id
}

/** A cooperation order that the platform has given to a service centre. */
export interface PartnerOrder {
  id: number
  bid: number
  pro_num: string
  company_name: string
  pro_name: string
  type: CooperationMode
  /** Empty while open. */
  bid_date: WrittenTime
  /** The centre's answer: 0 none yet, 1 accepted, 2 refused. */
  status: 0 | 1 | 2
  /** The company's answer: 0 pending, 1 refused, 2 granted. */
  is_use: 0 | 1 | 2
  /** 2 won. */
  state: number
  /** What the member may expect to earn, in yuan. */
  price: Sum
  /** Payments that are due, and those that the platform has confirmed. */
  price_num: number
  confirm_price_num: number
  /** Files of the contract, joined by ",". */
  images: string
}

export interface IncomeQuery {
  year: Id
  month: Id
  name: string
  /** What `name` searches. */
  type: Id
}

/** A payment for a project, and what it has earned. */
export interface IncomeRow {
  id: number
  add_time: UnixTime
  /** Yuan. */
  price: Sum
  pro_name: string
}

/** Of a service centre or print shop. */
export interface StoreIncomeRow extends IncomeRow {
  /** The cooperation order. */
  bid: number
  /** The salesman. */
  name: string
  /** Which payment of the order, from 1. */
  jiesuan: number
  /** Addresses joined by ",". */
  invoice_url: string
  /** 0 until the invoice has been issued. */
  issued_time: UnixTime
}

/** Of a manager, whose `price` is the share of the management fee. */
export interface ManagerIncomeRow extends IncomeRow {
  company_name: string
  /** The share of the authorisation fee. */
  service_fee: Sum
}

/** Of who invited a construction company. */
export interface CompanyIncomeRow extends IncomeRow {
  company_name: string
  jiesuan: number
}

/** Of who invited a service centre, a print shop or a manager, named by `title`. */
export interface InvitedIncomeRow extends IncomeRow {
  title: string
  jiesuan: number
}

export interface Income<List> {
  fee: Sum
  /** Of the chosen period. */
  count_fee: Sum
  list: List
}

export interface ManagerIncome extends Income<ManagerIncomeRow[]> {
  contract_fee: Sum
  service_fee: Sum
}

export interface StoreIncome extends Income<Paged<StoreIncomeRow>> {
  /** 1: the rows take invoices. */
  types: number
}

export interface CompassQuery {
  eid: Id
  start_time: WrittenTime
  end_time: WrittenTime
}

/** Numbers and sums of bids over 7 and 30 days, with the shares of the company and the platform. */
export type BidNumbers = Record<
  | 'bid_num_count_7'
  | 'bid_num_count_30'
  | 'bid_price_count_7'
  | 'bid_price_count_30'
  | 'bid_price_com_per_7'
  | 'bid_price_com_per_30'
  | 'bid_price_plat_per_7'
  | 'bid_price_plat_per_30',
  number
>

/** Each list runs along `month`; sums in yuan. */
export interface BidSums {
  month: string[]
  project_price_list: number[]
  bid_price_list: number[]
}

export interface BidDays {
  day: string[]
  project_num_list: number[]
  bid_num_list: number[]
}

/** A member for the customer-service staff to contact. */
export interface ContactTask {
  id: number
  name: string
  phone: string
  /** 1 a person, 2 a company. */
  member_type: 1 | 2
  /** 1 not called, 2 no answer, 3 reached, 4 by message alone. */
  phone_status: 1 | 2 | 3 | 4
  /** -1 not asked yet. */
  is_demand: -1 | Flag
  /** 1 personal, 2 enterprise. */
  wechat_type: 1 | 2
  wechat_code: string
  reach_time: UnixTime
}

export interface Workbench {
  total: number
  no_reach_total: number
  reach_total: number
  no_reach_list: ContactTask[]
  reach_list: ContactTask[]
}

export type ContactResult = Omit<ContactTask, 'name' | 'phone' | 'member_type'>
