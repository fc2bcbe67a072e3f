import type { Flag, Id, WrittenTime } from '@/api/types/values'
import type { Paging } from '../values'
import type { ApplyKind, Pieces } from './afterSale'
import type { BoughtGoods } from './cart'
import type { Price } from './goods'
import type { OrderGoods, OrderRecord, OrderRefund } from './orders'

/** Orders as those see them who sell: a store's staff its own, the mall's administrator all. */

export interface SoldOrdersQuery extends Paging {
  /** Of an order, of goods or of the buyer. */
  keyword?: string
  /** -1 all, 0 unpaid, 1 to ship, 10 to receive or write off, 3 to review. */
  status?: Id
  pay_type?: string
  /** The activity; see `OrderRecord`. */
  type?: Id
  /** Who sells: "mall" or "store"; for the administrator alone. */
  source?: string
  /** "today", "yesterday", "lately7", "lately30", "month" or "year". */
  date?: WrittenTime
}

export interface SoldOrder {
  id: number
  order_id: string
  /** What it was bought in, for its store; whose it is, for the administrator. */
  pink_name?: string
  plat_name?: string
  /** 0 none, 1 under way, 2 refunded, 3 refused. */
  refund_status: number
  status_name: { status_name: string } | null
  refund: Pick<OrderRefund, 'refund_type'>[] | null
  is_all_refund: boolean
  cart_id: Id[]
  _info: { cart_info: { productInfo: BoughtGoods | null } | null }[] | null
  pay_price: Price
  total_num: number
  _add_time: WrittenTime
  real_name: string
  user_phone: string
  user_address: string
  /** 1 unpaid, 2 to ship, 4 sent. Not the scale of an order's details. */
  _status: number
  status: number
  paid: Flag
  supplier_id: number
  delivery_type: string
  shipping_type: number
  product_type: number
  type: number
  /** Of its group, as in the order's details. */
  pinkStatus?: number | null
  verify_code: string
  remark: string
}

export interface SoldAfterSaleRow {
  /** Of the order. */
  id: number
  /** The after-sale's own number, and the order's. */
  order_id: string
  store_order_sn: string
  refund_type: number
  apply_type: ApplyKind
  refund_price: Price
  cartInfo: OrderGoods[]
  remark: string
}

/** An after-sale with the order that it is about, whose `id` and state it has. */
export interface SoldAfterSale extends Omit<OrderRecord, '_status'> {
  store_order_sn: string
  refund_type: number
  apply_type: ApplyKind
  refund_reason: string
  refund_price: Price
  refund_num: number
  _refund_time: WrittenTime
  refuse_reason: string
  /** How the money goes back. */
  refund_price_type: string
  /** 1 nothing goes back, 2 by parcel, 3 brought to the store. */
  refund_goods_type: number
  refund_express_name: string
  refund_express: string
  refund_phone: string
  /** `_title` is the after-sale's. */
  _status: (NonNullable<OrderRecord['_status']> & { refund_name: string; refund_address: string }) | null
}

export interface SoldRefund {
  /** Of an after-sale; an order's number refunds what nobody has asked for. */
  order_id: string
  /** 1 refund, 2 refuse. */
  type: 1 | 2
  price?: Price
  refuse_reason?: string
  /** When not all of it goes back. */
  cart_ids?: Pieces
}

/** How an order can be sent. */
export interface Shipping {
  real_name: string
  user_phone: string
  user_address: string
  /** 1: carriers print the parcel's paper themselves. */
  config_export_open: Flag
  /** By a carrier, by the store or a courier service, without anything that travels. */
  types: { title: string; show: boolean }[] | null
  logistics: { name: string; templates?: { id: number; title: string; pic: string }[] }[] | null
  to_name: string
  to_tel: string
  to_addr: string
  self_delivery_status: boolean
  dada_delivery_status: boolean
  uu_delivery_status: boolean
  postPeople: { id: number; wx_name: string; phone: string }[] | null
  /** What is still to be sent, `surplus_num` of each. */
  splitGoods: (OrderGoods & { cart_id: number })[] | null
}

export interface Shipment {
  order_id: string
  /** The place in `types`. */
  type: number
  /** 1 with the parcel's number, 2 with a paper that the carrier prints. */
  express_type?: number
  delivery_name?: string
  delivery_id?: string
  to_name?: string
  to_tel?: string
  to_addr?: string
  template?: number
  /** "1" by the store, "2" by a courier service: 1 达达, 2 UU跑腿. */
  delivery_type?: '1' | '2'
  station_type?: 1 | 2
  /** In kg. */
  cargo_weight?: string
  remark?: string
  mark?: string
  postman_id?: number
  fictitious_content?: string
  cart_ids?: Pieces
}

export interface Customer {
  uid: number
  avatar: string
  nickname: string
  /** 1: pays for the membership. */
  isMember: boolean
  level_status: Flag
  level_grade: number
  level: string
  phone: string
  integral: number
  now_money: Price
}

export interface FiguresQuery {
  /** The tile. */
  type?: Id
  /** Unix seconds; 0 and 0 for all time. */
  start: number
  stop: number
  is_manager?: Flag
}

export interface Figures {
  statistics: { id: number; type: number; name: string; price: Price }[] | null
  /** Of the chosen tile, the oldest day first. */
  list: { day: string; count: number; price: Price }[] | null
}
