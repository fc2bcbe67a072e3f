import { orderKeys } from '../../mall/orderKeys'
import { pages } from '../../utils/routes'

const own = {
  'pages_d/goods/goods_list/index': { keyword: '', cate_id: '', store_id: '', promotions_type: '', promotions_id: '' },
  'pages_d/goods/goods_search/index': {},
  'pages_d/goods/order_pay_status/index': {
    order_id: '',
    /** What was paid for, unless it is an order. */
    from_type: '',
  },
  'pages_d/goods/goods_logistics/index': {
    orderId: '',
    /** "refund" follows a parcel that goes back, by the after-sale's number. */
    type: '',
  },
  'pages_d/goods/order_details/index': {
    order_id: '',
    /** The buyer comes from the form of this invoice header. */
    invoice_id: 0,
  },
  'pages_d/goods/order_list/index': {
    /** The tab to begin with; see `getOrderList`. */
    status: '',
    /** 4 lists what was exchanged for points. */
    type: '',
  },
  'pages_d/goods/order_confirm/index': {
    ...orderKeys,
    is_address: 0,
    invoice_id: 0,
    invoice_name: '',
  },
  'pages_d/goods/cashier/index': { order_id: '', from_type: '' },
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
