import type { Paged } from '../endpoint'
import type { OrderArea } from './area'
import type { Id, PageQuery, Sum, UnixTime, WrittenTime } from './values'

/** Price of a pin to the top. */
export interface TopPrice {
  top_id: number
  top_price: Sum
  top_underline_price: Sum
  /** Days. */
  top_duration: number
  /** Set: the length is shown in hours. */
  show_hour: number
}

/** Price of a mass message. */
export interface MessagePrice {
  job_msg_price_id: number
  job_msg_price_price: Sum
  job_msg_price_underline_price: Sum
  /** People reached. */
  job_msg_price_num: number
}

export interface TopOrder {
  top_id: Id
  /** Joined by ",". */
  area_ids: string
  /** 1 the member's resume, 2 a post. */
  order_type: 1 | 2
  source_id: Id
}

export interface MessageOrder {
  job_msg_price_id: Id
  job_position_id: Id
  job_msg_order_content: string
  job_msg_order_age_start: Id
  job_msg_order_age_end: Id
}

export interface Payment {
  payment_code: 'alipay_app'
  member_wxopenid: ''
}

export interface PaymentPage {
  acc_resp_fields: { code: string }
}

export interface PayState {
  /** 10 not paid, 20 paid. */
  pay_status: 10 | 20
}

export interface OrderListQuery extends PageQuery {
  /** Month, as "2025-09". */
  top_date: WrittenTime
  msg_date: WrittenTime
}

/** What a paid promotion was bought for. */
interface PromotedByOrder {
  /** 1 the member's resume, 2 a post. */
  order_type: 1 | 2
  /** Of a post: 2 a subcontract. */
  position_type?: number
  job_msg_order_payment_code: string
}

export interface PaidPin extends PromotedByOrder {
  order_id: number
  source_id: number
  work_city?: OrderArea[]
  top_price: Sum
  /** Days. */
  top_duration: number
  expire_time: UnixTime
  create_time: UnixTime
}

export interface PaidMessage extends PromotedByOrder {
  job_msg_order_id: number
  job_position_id: number
  job_msg_order_price: Sum
  /** People reached. */
  job_msg_order_num: number
  job_msg_order_pay_time: UnixTime
}

export interface TopOrders {
  total_top_count: number
  total_top_duration: number
  order_list: Paged<PaidPin>
}

export interface MessageOrders {
  total_msg_order_count: number
  total_msg_order_num: number
  order_list: Paged<PaidMessage>
}
