import type { OrderForm, OrderSums } from '../../../src/mall/endpoints/orders'
import type { StoredActivity } from '../activities/activityData'
import type { StoredHeader } from '../buyers/buyerData'

/** One kind of goods in an order, as it was when ordered. */
export interface OrderLine {
  /** Also names the goods for a review. */
  cart_id: number
  product_id: number
  /** The spec. */
  unique: string
  suk: string
  store_name: string
  image: string
  store_id: number
  cart_num: number
  /** What a piece costs, and what the buyer pays for it. */
  price: number
  truePrice: number
  /** In points, besides. */
  integral: number
  is_gift: 0 | 1
  is_reply: 0 | 1
  /** Pieces that are on their way or there, are written off, and went back or are about to. */
  shipped: number
  written_off: number
  refund_num: number
}

/** Some or all of an order's goods, sent together. */
export interface Parcel {
  /** Its own number, by which its details open, too. */
  order_id: string
  goods: { cart_id: number; cart_num: number }[]
  /** "express" a carrier, "send" somebody of the store, "fictitious" nothing that travels. */
  delivery_type: 'express' | 'send' | 'fictitious'
  /** The carrier, or who brings it. */
  delivery_name: string
  /** The parcel's number, or the phone of who brings it. */
  delivery_id: string
  /** The driver's `member_id`; 0 without one. */
  driver_uid: number
  sent_time: number
  /** 0 on its way. */
  received_time: number
  /** What the driver noted and photographed at the door. */
  delivery_voucher: string
  delivery_voucher_img: string[]
}

/** In yuan. */
export type Sums = { [Sum in keyof Omit<OrderSums, 'promotions_detail'>]: number } & {
  promotions_detail: { title: string; promotions_price: number }[]
}

/** The one record of an order: the answers to its buyer, its store and the administrator are all made from it. */
export interface MallOrder extends Sums {
  id: number
  order_id: string
  /** The buyer's `member_id`; 0 for somebody without an account. */
  uid: number
  /** The administrator who ordered for the buyer; 0 for an order of their own. */
  placed_by: number
  /** 0: the mall itself. Goods of several stores are parted when they are paid. */
  store_id: number
  /** 0 ordinary, else the activity's: 1 seckill, 2 bargain, 3 group buy, 4 for points; 11 a card. */
  type: StoredActivity['type'] | 0 | 11
  /** The activity of `type`. */
  activity_id: number
  pink_id: number
  product_type: number
  reservation_type: number
  goods: OrderLine[]
  parcels: Parcel[]

  /** 0 nothing sent yet, 1 sent, 2 received, 3 reviewed, 4 sent in part, 5 written off in part, -1 refunded, -2 closed. */
  status: 0 | 1 | 2 | 3 | 4 | 5 | -1 | -2
  paid: 0 | 1
  /** "" until the buyer has chosen. */
  pay_type: string
  add_time: number
  pay_time: number
  /** Closes then if it isn't paid. */
  stop_time: number
  /** When nobody of a store handles it, it goes out then by itself; 0 waits for somebody. */
  ship_time: number
  received_time: number
  /** The buyer has taken it off their list. */
  is_hidden: 0 | 1

  /** 1 delivered by the mall, 2 picked up or used at a store, 3 delivered by a store. */
  shipping_type: 1 | 2 | 3
  real_name: string
  user_phone: string
  user_address: string
  longitude: string
  latitude: string
  /** The buyer asked for it to come then. */
  delivery_time: string
  verify_code: string

  coupon_id: number
  use_integral: number
  /** What paying brings: points, experience, and a coupon by its id. */
  give_integral: number
  give_exp: number
  give_coupon_id: number
  /** Whom it is made out to, as it was when asked for. */
  invoice: Pick<StoredHeader, 'type' | 'header_type' | 'name'> | null
  /** 1: the invoice has been issued; -1: it came back, and can be asked for anew. */
  is_invoice: 0 | 1 | -1
  /** The buyer's note, and the seller's. */
  mark: string
  remark: string
  custom_form: NonNullable<OrderForm['custom_form']>
  fictitious_content: string
  virtual_info: { card_no: string; card_pwd: string }[]
  /** A booking that came with the order. */
  reservation?: { reservation_time_id: number; day: string }
}

/** An order's goods that go back, or money without them. */
export interface AfterSale {
  id: number
  /** Its own number; `store_order_sn` is the order's. */
  order_id: string
  store_order_sn: string
  /** The parcel that it is about; "" for the order. */
  parcel_sn: string
  uid: number
  store_id: number
  goods: { cart_id: number; cart_num: number }[]
  /** 1 money only, 2 goods sent back, 3 goods brought back, 4 asked for nothing: the seller refunded. */
  apply_type: 1 | 2 | 3 | 4
  /** 0 applied, 1 refund asked, 2 return asked, 3 refused, 4 return agreed, 5 sent back, 6 refunded. */
  refund_type: 0 | 1 | 2 | 3 | 4 | 5 | 6
  is_cancel: 0 | 1
  is_hidden: 0 | 1
  refund_price: number
  /** Why, more of it, and pictures. */
  reason: string
  refund_explain: string
  refund_img: string[]
  refuse_reason: string
  /** The parcel that goes back. */
  refund_express_name: string
  refund_express: string
  refund_goods_explain: string
  refund_goods_img: string[]
  remark: string
  add_time: number
  /** Of the last step. */
  status_time: number
}

declare module '../../core/db' {
  interface Db {
    mallOrders: MallOrder[]
    afterSales: AfterSale[]
  }
}
