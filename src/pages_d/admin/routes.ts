import { holdsBack, pages, whiteClock } from '../../navigation/routes'

/** 1 the mall's administrator, 0 the staff of a store. */
const side = { storeNum: 1 }

const own = {
  /** `id` of the order, `auth` as for all write-offs. */
  'pages_d/admin/reservation_write/index': { id: 0, auth: 4 },
  'pages_d/admin/reservation_details/index': { id: 0 },
  'pages_d/admin/reservation_list/index': {
    /** The state to begin with; all without one. */
    orderStatus: '',
    /** Only those of this order. */
    oid: 0,
  },
  'pages_d/admin/user/list': {},
  'pages_d/admin/user/index': {},
  'pages_d/admin/goods/index': {
    /** The state to begin with; see `SoldGoodsQuery`. */
    type: 0,
  },
  'pages_d/admin/goods/specs': { id: 0, ...side },
  'pages_d/admin/goods/specsStock': { id: 0, ...side },
  'pages_d/admin/order/index': {},
  'pages_d/admin/order/store': {
    /** Shows what a manager may see. */
    isManager: 0,
  },
  'pages_d/admin/orderList/index': {
    /** The tab to begin with; see `SoldOrdersQuery`. */
    types: '',
  },
  'pages_d/admin/orderDetail/index': {
    /** The number of the order. */
    id: '',
    ...side,
    /** "looks" offers nothing to do. */
    goname: '',
    /** -3 shows its after-sale. */
    types: 0,
  },
  'pages_d/admin/delivery/index': { id: '', ...side },
  'pages_d/admin/order_cancellation/index': {
    /** Who writes off: 1 the mall's administrator, 2 a driver, 4 a store's staff; 3 looks the code up at once. */
    auth: 1,
    code: '',
  },
  'pages_d/admin/distribution/index': {},
  'pages_d/admin/distribution/scanning/index': { auth: 1, code: '' },
  'pages_d/admin/distribution/scanning/detail/index': {
    auth: 1,
    id: 0,
    code: '',
    /** How many orders the code has matched. */
    let: 1,
  },
  /** `delivery_id` is the driver's. */
  'pages_d/admin/distribution/orderDetail/index': { order_id: '', delivery_id: '' },
  'pages_d/admin/work/index': {},
  'pages_d/admin/work/store': {},
  'pages_d/admin/logistics/index': {
    orderId: '',
    /** "refund" follows a parcel that goes back, by the after-sale's number. */
    type: '',
  },
  'pages_d/admin/refundOrderList/index': {},
  'pages_d/admin/refund/index': {
    /** Of an after-sale, or of an order. */
    id: '',
    ...side,
  },
  'pages_d/admin/refundOrderDetail/index': { id: '', ...side, goname: '' },
  'pages_d/admin/spread/index': {},
  'pages_d/admin/delivery_confirm/index': { order_id: '', delivery_id: '' },
  'pages_d/admin/agent/index': {},
}

pages(own, {
  'pages_d/admin/goods/specs': holdsBack,
  'pages_d/admin/goods/specsStock': holdsBack,
  'pages_d/admin/delivery/index': holdsBack,
  'pages_d/admin/delivery_confirm/index': holdsBack,
  'pages_d/admin/orderDetail/index': whiteClock,
  'pages_d/admin/distribution/index': whiteClock,
  'pages_d/admin/work/index': whiteClock,
  'pages_d/admin/work/store': whiteClock,
  'pages_d/admin/refundOrderDetail/index': whiteClock,
})

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
