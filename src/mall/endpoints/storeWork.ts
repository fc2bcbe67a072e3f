import { addsUp } from '@/api/endpoint'
import type { Flag, Id } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Price } from './goods'
import type { OrderRecord } from './orders'
import type { Reservation, ReservationDetail } from './reservations'
import type { GoodsChange, SoldCategory, SoldGoods, SoldGoodsQuery, SoldSpec, SpecsChange } from './soldGoods'
import type {
  Customer,
  Figures,
  FiguresQuery,
  Shipment,
  Shipping,
  SoldAfterSale,
  SoldAfterSaleRow,
  SoldOrder,
  SoldOrdersQuery,
  SoldRefund,
} from './soldOrders'

export interface Clerk {
  avatar: string
  staff_name: string
  phone: string
  is_manager: Flag
  store_id: number
}

/** What waits to be done: goods sold out or about to be, orders to ship, after-sales under way. */
export interface ToDo {
  outofstock: number
  policeforce: number
  unshipped_count: number
  refunding_count: number
}

export interface StoreToday {
  statistics: { title: string; value: Price }[] | null
  todayPrice: Price
  /** Sold to those whom the store has brought in, and its share of it. */
  staging: (ToDo & { recharge_price: Price; svip_price: Price; rate_price: Price }) | null
}

export interface StoreReservation extends ReservationDetail {
  customer: { nickname: string; phone: string } | null
  /** The buyer's note. */
  mark: string
}

export const storeWork = {
  storeErpConfig: get<object, { open_erp: boolean }>('store/erp/config'),
  userInfo: get<object, Clerk | null>('store/staff/record'),
  /** The manager's view, or a clerk's. */
  staffStaging: get<{ is_manager: Flag }, StoreToday | null>('store/workbench'),
  /** What the code says that brings customers in. */
  getStaffCode: get<object, string>('store/staff/code'),
  getStoreOrderList: get<SoldOrdersQuery, SoldOrder[]>('store/order/search'),
  getStoreOrderDetail: get<{ order_id: string }, OrderRecord | null>('store/order/detail'),
  getStoreRefundList: get<{ keyword?: string; status?: Id } & Paging, SoldAfterSaleRow[]>('store/after_sale/search'),
  getStoreRefundDetail: get<{ order_id: string }, SoldAfterSale | null>('store/after_sale/detail'),
  getStoreUserInfo: get<{ uid: Id }, Customer | null>('store/customer/detail'),
  setStoreOrderPrice: post<{ order_id: string; price: Price }, Nothing>('store/order/reprice'),
  setStoreOrderRemark: post<{ order_id: string; remark: string }, Nothing>('store/order/remark_save'),
  setStoreRefundRemark: post<{ order_id: string; remark: string }, Nothing>('store/after_sale/remark_save'),
  setStoreOrderRefund: addsUp(post<SoldRefund, Nothing>('store/after_sale/refund'), '退款', { of: 'order_id', sum: 'price' }),
  storeOrderRefundAgree: addsUp(post<{ id: Id; order_id: string }, Nothing>('store/after_sale/agree'), '同意退货', { of: 'order_id' }),
  setStoreOfflinePay: post<{ order_id: string }, Nothing>('store/order/paid_offline'),
  setStoreOrderRemind: post<{ order_id: string }, Nothing>('store/order/remind_supplier'),
  getStoreDelivery: get<{ order_id: string }, Shipping | null>('store/order/shipping'),
  setStoreDelivery: addsUp(post<Shipment, Nothing>('store/order/ship'), '发货', { of: 'order_id' }),
  getStoreUserList: get<{ nickname?: string } & Paging, Customer[]>('store/customer/search'),
  storeProductList: get<SoldGoodsQuery, { list: SoldGoods[] | null } | null>('store/product/search'),
  storeProductSetShow: post<{ id: number | number[]; is_show: 0 | 1 }, Nothing>('store/product/shelf'),
  getStoreCategory: get<{ relation_id?: number }, SoldCategory[] | null>('store/product/cate'),
  storeBatchProcess: post<GoodsChange, Nothing>('store/product/batch'),
  getStoreProductSpecs: get<{ id: Id }, SoldSpec[] | null>('store/product/specs'),
  setStoreProductSpecs: post<SpecsChange, Nothing>('store/product/specs_save'),
  getStoreProductLabels: get<object, { id: number; label_name: string }[] | null>('store/product/labels'),
  getStoreStatistics: get<FiguresQuery, Figures | null>('store/order/figures'),
  storeReservationList: get<{ status: Id; search?: string; oid?: Id } & Paging, Reservation[]>('store/reservation/list'),
  storeReservationDetail: get<{ id: Id }, StoreReservation | null>('store/reservation/detail'),
  /** 1 begins the service, 2 ends it. */
  setStoreReservation: post<{ id: Id; status: 1 | 2 }, Nothing>('store/reservation/state'),
}
