import { holdsBack, pages } from '../../navigation/routes'
import type { Pieces } from '../../mall/endpoints/afterSale'
import { orderKeys } from '../../mall/orderKeys'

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

  'pages_d/goods/goods_return_list/index': { id: '', orderId: '', store_id: '' },
  'pages_d/goods/goods_return/index': { id: '', orderId: '', cartIds: [] as Pieces, store_id: '' },
  'pages_d/goods/order_after_details/index': { order_id: '', isReturen: '' },
  'pages_d/goods/order_refund_goods/index': {
    /** The after-sale's number. */
    orderId: '',
  },

  'pages_d/goods/reservation_list/index': {
    /** Only those of this order. */
    orderId: '',
  },
  'pages_d/goods/reservation_details/index': { id: 0 },
  'pages_d/goods/reservation_status/index': { orderId: '' },

  'pages_d/goods/goods_comment_list/index': { product_id: '' },
  'pages_d/goods/goods_comment_con/index': {
    /** Of the goods in the order, and of the order. */
    unique: '',
    uni: '',
  },
  'pages_d/goods/goods_comment_con/comment_con': { id: 0 },
  'pages_d/goods/goods_comment_con/lottery_comment': { order_id: '' },
}

pages(own, {
  'pages_d/goods/order_confirm/index': holdsBack,
  'pages_d/goods/goods_comment_con/index': holdsBack,
  'pages_d/goods/goods_return/index': holdsBack,
  'pages_d/goods/order_refund_goods/index': holdsBack,
})

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
