import { addsUp } from '@/api/endpoint'
import type { Id } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Price } from './goods'
import type { OrderRecord } from './orders'
import type { ToDo } from './storeWork'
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

export interface MallToday extends ToDo {
  avatar: string
  nickname: string
  phone: string
  after_price: Price
  after_number: number
  after_pay_number: number
  today_visits: number
}

export interface RegionFigures {
  name: string
  count: number
  price: Price
}

export const adminWork = {
  erpConfig: get<object, { open_erp: boolean }>('admin/erp/config'),
  getAdminWorkbench: get<object, MallToday | null>('admin/workbench'),
  getAdminOrderList: get<SoldOrdersQuery, SoldOrder[]>('admin/order/search'),
  getAdminOrderDetail: get<{ order_id: string }, OrderRecord | null>('admin/order/detail'),
  getAdminRefundList: get<{ keyword?: string; status?: Id } & Paging, SoldAfterSaleRow[]>('admin/after_sale/search'),
  getAdminRefundDetail: get<{ order_id: string }, SoldAfterSale | null>('admin/after_sale/detail'),
  getUserInfo: get<{ uid: Id }, Customer | null>('admin/customer/detail'),
  setAdminOrderPrice: post<{ order_id: string; price: Price }, Nothing>('admin/order/reprice'),
  setAdminOrderRemark: post<{ order_id: string; remark: string }, Nothing>('admin/order/remark_save'),
  setAdminRefundRemark: post<{ order_id: string; remark: string }, Nothing>('admin/after_sale/remark_save'),
  setOrderRefund: addsUp(post<SoldRefund, Nothing>('admin/after_sale/refund'), '退款', { of: 'order_id', sum: 'price' }),
  orderRefundAgree: addsUp(post<{ id: Id; order_id: string }, Nothing>('admin/after_sale/agree'), '同意退货', { of: 'order_id' }),
  setOfflinePay: post<{ order_id: string }, Nothing>('admin/order/paid_offline'),
  setOrderRemind: post<{ order_id: string }, Nothing>('admin/order/remind_supplier'),
  getAdminDelivery: get<{ order_id: string }, Shipping | null>('admin/order/shipping'),
  setAdminDelivery: addsUp(post<Shipment, Nothing>('admin/order/ship'), '发货', { of: 'order_id' }),
  getAdminUserList: get<{ nickname?: string } & Paging, Customer[]>('admin/customer/search'),
  adminProductList: get<SoldGoodsQuery, { list: SoldGoods[] | null } | null>('admin/product/search'),
  productSetShow: post<{ id: number | number[]; is_show: 0 | 1 }, Nothing>('admin/product/shelf'),
  getCategory: get<{ relation_id?: number }, SoldCategory[] | null>('admin/product/cate'),
  postBatchProcess: post<GoodsChange, Nothing>('admin/product/batch'),
  getProductSpecs: get<{ id: Id }, SoldSpec[] | null>('admin/product/specs'),
  setProductSpecs: post<SpecsChange, Nothing>('admin/product/specs_save'),
  getProductLabels: get<object, { id: number; label_name: string }[] | null>('admin/product/labels'),
  getAdminStatistics: get<FiguresQuery, Figures | null>('admin/order/figures'),
  /** Unix seconds; 0 and 0 for all time. */
  getRegionStatistics: get<{ start: number; stop: number }, RegionFigures[]>('admin/region/figures'),
}
