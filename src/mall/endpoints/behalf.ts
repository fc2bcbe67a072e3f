import { addsUp } from '@/api/endpoint'
import type { Id, UnixTime } from '@/api/types/values'
import { get, post } from '../endpoint'
import type { Paging } from '../values'
import type { BuyerAddress } from './addresses'
import type { Price } from './goods'
import type { ExtraField, OrderGoods, OrderPreview, OrderRefund, PayState } from './orders'

/** What the administrator orders for a customer; `uid` 0 is somebody without an account. */
export interface BehalfOrder {
  uid: number
  goods: { product_id: number; unique: string; cart_num: number }[]
  /** As in the orders that buyers place themselves. */
  addressId?: Id
  delivery_type?: Id
  store_id?: Id
  couponId?: Id
}

export interface BehalfForm extends BehalfOrder {
  /** Who fetches the goods, or gets them. */
  real_name?: string
  phone?: string
  mark?: string
  custom_form?: ExtraField[]
  /** What the customer has been told. The server refuses when it is no longer the price. */
  pay_price: Price
}

export interface BehalfRecord {
  order_id: string
  status: number
  _status: { _title: string } | null
  refund: Pick<OrderRefund, 'refund_type'>[] | null
  is_all_refund: boolean
  cartInfo: OrderGoods[]
  total_num: number
  pay_price: Price
}

export interface BehalfAddress {
  uid: number
  real_name: string
  phone: string
  address: { province: string; city: string; district: string; street: string; city_id?: Id }
  detail: string
}

export interface BehalfCashier {
  /** "SUCCESS": it is paid already. */
  status: string
  result?: {
    pay_price: Price
    /** The number by which its state is asked for. */
    order_id: string
    /** The end of the time to pay, and what the customer scans with WeChat or with Alipay. */
    jsConfig: { invalid: UnixTime; code_url?: string; qrCode?: string } | null
  }
}

/** Orders that the mall's administrator places for customers at the counter. */
export const behalf = {
  adminAddressList: get<{ uid: Id }, BuyerAddress[] | null>('admin/customer/addresses'),
  adminAddressSave: addsUp(post<BehalfAddress, { id: number }>('admin/customer/address_save'), '地址添加', { of: 'uid' }),
  adminOrderConfirm: post<BehalfOrder, OrderPreview | null>('admin/behalf/preview'),
  adminOrderCreate: addsUp(post<BehalfForm, { order_id: string }>('admin/behalf/submit'), '代客下单', {
    of: 'phone',
    sum: 'pay_price',
    at: 'pages_d/behalf/record/index',
  }),
  adminOrderRecordList: get<{ keyword?: string } & Paging, BehalfRecord[]>('admin/behalf/records'),
  getCashierApi: post<{ uid: Id; uni: string; paytype: 'weixin' | 'alipay'; quitUrl: string }, BehalfCashier>('admin/behalf/pay_code'),
  /** `status` is set once it is paid; `time` 0: it is too late. */
  getPayStatusApi: get<{ order_id: string; end_time: number }, PayState>('admin/behalf/pay_state'),
}
