import type { Paged } from '../endpoint'
import type { Flag, Id } from './values'

/** The member's projects by state. */
export interface ProjectCounts {
  wait_count: number
  bid_count: number
  bid_finish_count: number
  no_bid_count: number
}

export interface IncomeQuery {
  page: number
  year: Id
  month: Id
  name: string
  /** What `name` searches. */
  type: Id
}

export interface IncomeRow {
  id: number
  add_time: number
  price: string
  pro_name: string
  name: string
  issued_time: number
  invoice_url: string
}

export interface Income<List> {
  fee: string
  /** Of the chosen month. */
  count_fee: string
  list: List
  types: number
}

export type PagedIncome = Income<Paged<IncomeRow>>

export interface CompassQuery {
  eid: Id
  start_time: string
  end_time: string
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
  reach_time: number
}

export interface Workbench {
  total: number
  no_reach_total: number
  reach_total: number
  no_reach_list: ContactTask[]
  reach_list: ContactTask[]
}

export type ContactResult = Omit<ContactTask, 'name' | 'phone' | 'member_type'>
