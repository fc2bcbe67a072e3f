import { pages } from '../../utils/routes'

/** 1 the mall's administrator, 0 the staff of a store. */
const side = { storeNum: 1 }

const own = {
  'pages_d/admin/user/index': {},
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
  'pages_d/admin/distribution/scanning/index': { auth: 1, code: '' },
  'pages_d/admin/distribution/scanning/detail/index': {
    auth: 1,
    id: 0,
    code: '',
    /** How many orders the code has matched. */
    let: 1,
  },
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
}

pages(own)

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
