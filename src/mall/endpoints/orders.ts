import { addsUp } from '@/api/endpoint'
import type { Flag, Id, UnixTime, WrittenTime } from '@/api/types/values'
import { get, openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { BuyerAddress } from './addresses'
import type { BoughtGoods, CartLine } from './cart'
import type { Coupon, Price } from './goods'

/**
 * What an order is made of. The pages in which the buyer chooses an address or an invoice take all of it along
 * and bring it back unchanged.
 */
export interface OrderKeys {
  /** 1: `cartId` was made for this order alone, and is not in the cart. */
  new?: Id
  /** One or several, joined by commas. */
  cartId: Id
  addressId?: Id
  /** 1 the mall delivers, 2 picked up at a store, 3 a store delivers. */
  delivery_type?: Id
  store_id?: Id
  couponId?: Id
  /** 1: the buyer wants to use none. */
  noCoupon?: Id
  /** The group that the buyer joins. */
  pinkId?: Id
}

/** Something more that the mall wants to know, with an order or of the buyer. */
export interface ExtraField {
  /** Its label, by which saved values are found again. */
  info: string
  format: 'text' | 'num' | 'mail' | 'date' | 'id' | 'phone' | 'radio' | 'address'
  required: Flag
  /** Stands in the empty field, and tells what is wrong with it. */
  tip: string
  /** What a "radio" offers; its value is the place of the chosen one. */
  singlearr?: string[]
  value: string
  province?: string
  city?: string
  district?: string
}

export interface PromotionPart {
  title: string
  promotions_price: Price
}

/** The sums of an order, in yuan. */
export interface OrderSums {
  total_price: Price
  pay_postage: Price
  first_order_price: Price
  vip_true_price: Price
  coupon_price: Price
  /** Taken off for points, and how many of them. */
  deduction_price: Price
  pay_integral: number
  promotions_detail: PromotionPart[]
  pay_price: Price
}

export interface OrderPreview extends OrderSums {
  cartInfo: (CartLine & { is_gift?: Flag })[]
  addressInfo: BuyerAddress | null
  /** The ways that the goods allow. */
  deliveryType: string[]
  product_type: number
  reservation_type?: number
  /** Those that the order can take, and the one that it takes: without a choice the best. */
  coupons: Coupon[]
  couponId: number
  /** What the buyer has. */
  integral: number
  custom_form: ExtraField[]
  special_invoice: boolean
}

export interface OrderForm extends OrderKeys {
  useIntegral?: Flag
  invoice_id?: Id
  mark: string
  custom_form?: ExtraField[]
  /** 1 at the store, 3 at the buyer's. */
  reservation_type?: Id
  day?: string
  reservation_time_id?: Id
  delivery_time?: WrittenTime
  /** What the buyer has read. The server refuses when it is no longer the price. */
  pay_price: Price
}

/** 0 unpaid, 1 to ship, 2 to receive, 3 to review, 4 done, 5 to write off; below 0 cancelled or refunded. */
export type OrderState = number

export interface OrderGoods {
  /** Names the goods in the order, for a review. */
  unique: string
  /** Names them for shipping, write-off and returns. */
  cart_id?: number
  is_reply?: Flag
  product_id: number
  cart_num: number
  is_gift?: Flag
  truePrice?: Price
  refund_num?: number
  is_writeoff?: boolean
  surplus_num?: number
  productInfo: (BoughtGoods & { price?: Price }) | null
}

export interface BuyerOrder {
  id: number
  order_id: string
  store_id: number
  _status: { _type: OrderState; _title: string } | null
  /** 4 exchanged for points, 10 at a table, 11 a card. */
  type: number
  product_type: number
  delivery_type: string
  cartInfo: OrderGoods[]
  total_num: number
  pay_price: Price
  _add_time: WrittenTime
  /** An unpaid order closes then; Unix seconds. */
  stop_time: UnixTime
}

/** A parcel of an order that was sent in parts. */
export interface OrderParcel {
  order_id: string
  _status: { _title: string } | null
  cartInfo: OrderGoods[]
}

/** An after-sale of an order; its state is no state of the order. */
export interface OrderRefund {
  id: number
  order_id: string
  /** 0 applied, 1 refund asked, 2 return asked, 3 refused, 4 return agreed, 5 sent back, 6 refunded. */
  refund_type: number
  refund_price: Price
  /** How many pieces of which goods. */
  cartInfo?: Pick<OrderGoods, 'cart_id' | 'cart_num'>[]
}

/** An order with all that its buyer and its seller see of it. */
export interface OrderRecord extends Omit<BuyerOrder, '_status' | 'store_id'>, OrderSums {
  uid: number
  status: number
  paid: Flag
  pay_type: string
  _status: { _type: OrderState; _title: string; _payType: string; _deliveryType?: string } | null
  remark: string
  /** 1 delivered, 2 picked up, 3 delivered by a store. */
  shipping_type: number
  reservation_type?: number
  real_name: string
  user_phone: string
  user_address: string
  split?: OrderParcel[]
  give_coupon?: { coupon_title: string }[]
  give_integral?: number
  /** Its after-sales, the newest first. */
  refund?: OrderRefund[]
  refund_status: number
  pinkStatus?: number | null
  delivery_name?: string
  /** The parcel's number, or the phone of who brings it. */
  delivery_id?: string
  reservation_time?: WrittenTime
  reservation_show_time?: WrittenTime
  reservation_time_id?: number
  /** The buyer's note. */
  mark?: string
  table_info?: { category: { name: string }; table_number: string; number_diners: number }
  fictitious_content?: string
  virtual_info?: string | { card_no: string; card_pwd: string }[]
  custom_form?: ExtraField[]
  custom_form_title?: string
  _pay_time?: WrittenTime
  /** When the buyer wants it to come. */
  delivery_time?: WrittenTime
  /** Where it goes. */
  latitude?: string
  longitude?: string
  /** What the driver noted and photographed at the door. */
  delivery_voucher?: string
  delivery_voucher_img?: string[] | null
  refund_goods_explain?: string
  refund_img?: string[]
  refund_goods_img?: string[]
  coupon_id: number
  use_integral: number
  /** Shown where the goods are picked up. */
  verify_code?: string
  /** Whose it is, for those who sell it or bring it. */
  store?: OrderStore | null
}

export interface OrderStore {
  id: number
  name: string
  phone: string
  detailed_address: string
  latitude: string
  longitude: string
  day_time: string
}

export interface BuyerOrderDetail extends OrderRecord {
  store_id: number
  storeInfo?: OrderStore | null
  pink_id?: number
  invoice?: { is_invoice: number; type: 1 | 2; header_type: 1 | 2; name: string } | null
}

export interface OrderOverview {
  orderMenu: { title: string; icon: string; url: string; num?: number }[]
  notPayOrder?: { img: string; stop_time: UnixTime } | null
  order?: { user_order: Flag; price: Price; num: number; consignment: number } | null
}

/** "weixin", "alipay", "yue" (the balance) or "offline". */
export type PayType = string

export interface PayTypeRow {
  name: string
  icon: string
  value: PayType
  title: string
}

export interface Cashier {
  payPriceShow: Price
  /** Until then it can be paid; Unix seconds. */
  invalidTime: UnixTime
  now_money: Price
  payTypeList: PayTypeRow[] | null
}

/** What is paid for: an order by default, else "recharge" or "offline". */
export interface PaidThing {
  order_id: string
  from_type?: string
}

/** `status` is set once it has been paid, `time` is 0 once it can't be any more. */
export interface PayState {
  status: number | 'SUCCESS'
  time: number
}

/**
 * How a payment goes on: "SUCCESS" is the end, "WECHAT_H5_PAY" and "ALIPAY_PAY" lead to the payment's own page,
 * "WECHAT_PAY" gives what WeChat itself is handed.
 */
export interface PaymentStart {
  status: string
  msg?: string
  result?: { order_id?: string; jsConfig?: { mweb_url?: string } }
  /** The page of Alipay, as a form that sends itself. */
  formContent?: string
}

export interface PayResult {
  order_pay_info: {
    paid: Flag
    pay_type: PayType
    /** 3: a payment without an order. */
    type: number
    pink_id?: number
    pinkStatus?: number
  } | null
  status: number
  couponList: { coupon_price: Price; use_min_price: Price }[]
  giftList: { store_name: string }[]
  prize_integral: number
  prize_exp: number
}

export interface ParcelTrack {
  order: {
    /** "send": somebody brings it, with `delivery_id` as phone. */
    delivery_type?: string
    delivery_name: string
    delivery_id: string
    user_name: string
    user_phone: string
    user_city: string
    send_city: string
    cartInfo: OrderGoods[] | null
  } | null
  /** Newest first. */
  express: { status: string; time: WrittenTime }[] | null
}

export const orders = {
  getOrderConfirm: get<OrderKeys & { useIntegral?: Flag }, OrderPreview | null>('order/preview'),
  createOrder: addsUp(post<OrderForm, { order_id: string }>('order/submit'), '下单', {
    sum: 'pay_price',
    at: 'pages_d/goods/order_list/index',
  }),

  /** 0 unpaid, 1 to ship, 2 to receive or write off, 3 to review; without `status` all. */
  getOrderList: get<{ status?: Id; type?: Id; search?: string } & Paging, BuyerOrder[]>('order/mine'),
  getOrderOverview: openGet<object, OrderOverview>('order/overview'),
  getOrderDetail: get<{ order_id: string }, BuyerOrderDetail | null>('order/detail'),
  postOrderCancel: post<{ order_id: string }, Nothing>('order/cancel/submit'),
  delOrder: post<{ order_id: string }, Nothing>('order/cancel/del'),
  postOrderReceive: post<{ order_id: string }, Nothing>('order/received'),
  /** Puts the same goods together once more, for an order of their own. */
  postOrderAgain: post<{ order_id: string }, { cartId: Id }>('order/repeat'),

  getCashier: get<PaidThing, Cashier | null>('order/cashier'),
  postOrderPay: post<PaidThing & { pay_type: PayType }, PaymentStart>('order/payment'),
  /** `status` is set once it is paid; `time` 0: it is too late. */
  getPayState: get<PaidThing, PayState>('order/pay_state'),
  getPayResult: get<PaidThing, PayResult | null>('order/pay_result'),

  /** `type` "refund": the parcel that goes back, by the after-sale number. */
  express: get<{ order_id: string; type?: string }, ParcelTrack | null>('order/parcel'),
}
