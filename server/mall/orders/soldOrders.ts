import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { OrderRecord } from '../../../src/mall/endpoints/orders'
import type { SoldOrder, SoldOrdersQuery } from '../../../src/mall/endpoints/soldOrders'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import { clockText, dayNumber, monthStart, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { memberById } from '../../members/profiles'
import { groupStatus } from '../activities/groups'
import { moneyText } from '../money'
import { rowsOf } from '../paging'
import { sellerName } from '../shops/shopData'
import { handleWork } from '../shops/staff'
import { returnable } from './afterSales'
import { asOrderGoods, asOrderRecord, asRefunds, stateOf, totalOf } from './answers'
import { deliveryByNumber, orderByNumber, ordersNow, payOrder, repriceOrder } from './life'
import type { MallOrder } from './orderData'

/** Those of one store, or of all. */
export const soldOrders = (db: Db, store_id?: number) =>
  ordersNow(db).filter((order) => store_id === undefined || order.store_id === store_id)

export function soldOrder(db: Db, order_id: unknown, store_id?: number) {
  const order = orderByNumber(db, order_id)
  return order && (store_id === undefined || order.store_id === store_id) ? order : fail(400, '订单不存在')
}

/** The states behind each tab. */
const tabs: Record<string, number[] | undefined> = { 0: [0], 1: [1], 10: [2, 5], 3: [3] }

/** The same states, as lists number them. */
const listed: Record<number, number> = { 0: 1, 1: 2, 5: 3, 2: 4, 3: 5, 4: 6 }

const activityNames: Record<number, string> = { 1: '秒杀', 2: '砍价', 3: '拼团', 4: '积分兑换' }

const daysBack = (time: number) => dayNumber(unixNow()) - dayNumber(time)
const dates: Record<string, (time: number) => boolean> = {
  today: (time) => daysBack(time) === 0,
  yesterday: (time) => daysBack(time) === 1,
  lately7: (time) => daysBack(time) < 7,
  lately30: (time) => daysBack(time) < 30,
  month: (time) => time >= monthStart(0),
}

function matches(db: Db, order: MallOrder, { keyword, status, pay_type, type, source, date }: SoldOrdersQuery) {
  const word = String(keyword ?? '').trim()
  const buyer = order.uid ? memberById(db, order.uid).nickname : ''
  return (
    (tabs[String(status)]?.includes(stateOf(order)._type) ?? true) &&
    (!pay_type || order.pay_type === pay_type) &&
    (!String(type ?? '') || order.type === Number(type)) &&
    (!source || (source === 'mall') === (order.store_id === 0)) &&
    (!date || dates[date]?.(order.add_time)) &&
    [order.order_id, order.user_phone, order.real_name, buyer, ...order.goods.map(({ store_name }) => store_name)].some((text) =>
      text.includes(word),
    )
  )
}

const asSoldOrder = (db: Db, order: MallOrder): SoldOrder => ({
  id: order.id,
  order_id: order.order_id,
  pink_name: activityNames[order.type] ?? '',
  plat_name: sellerName(db, order.store_id),
  refund_status: order.status === -1 ? 2 : 0,
  status_name: { status_name: stateOf(order)._title },
  refund: asRefunds(db, order),
  is_all_refund: order.goods.every((line) => returnable(line) === 0),
  cart_id: order.goods.map(({ cart_id }) => cart_id),
  _info: order.goods.map((line) => ({ cart_info: asOrderGoods(line) })),
  pay_price: moneyText(order.pay_price),
  total_num: totalOf(order),
  _add_time: clockText(order.add_time),
  real_name: order.real_name,
  user_phone: order.user_phone,
  user_address: order.user_address,
  _status: listed[stateOf(order)._type] ?? 0,
  status: order.status,
  paid: order.paid,
  supplier_id: 0,
  delivery_type: order.parcels.at(-1)?.delivery_type ?? '',
  shipping_type: order.shipping_type,
  product_type: order.product_type,
  type: order.type,
  pinkStatus: groupStatus(db, order) ?? null,
  verify_code: order.verify_code,
  remark: order.remark,
})

handleWork(adminWork.getAdminOrderList, storeWork.getStoreOrderList, ({ query, db, store_id }) =>
  rowsOf(
    soldOrders(db, store_id).filter((order) => matches(db, order, query)),
    query,
  ).map((order) => asSoldOrder(db, order)),
)

function detailsOf(db: Db, order: MallOrder, number: string): OrderRecord {
  const { storeInfo: store, ...record } = asOrderRecord(db, order, number)
  return { ...record, store }
}

/** Drivers read what they bring, and whether it is there: 1 on its way. */
handleWork(
  adminWork.getAdminOrderDetail,
  storeWork.getStoreOrderDetail,
  ({ query, db, store_id }) => detailsOf(db, soldOrder(db, query.order_id, store_id), query.order_id),
  ({ query, db, member }) => {
    const delivery = deliveryByNumber(db, member, query.order_id)
    return delivery && { ...detailsOf(db, delivery.order, delivery.parcel.order_id), status: delivery.parcel.received_time ? 2 : 1 }
  },
)

handleWork(adminWork.setAdminOrderPrice, storeWork.setStoreOrderPrice, ({ query, db, store_id }) => {
  repriceOrder(soldOrder(db, query.order_id, store_id), Number(query.price))
  return done(null, '改价成功')
})

handleWork(adminWork.setAdminOrderRemark, storeWork.setStoreOrderRemark, ({ query, db, store_id }) => {
  soldOrder(db, query.order_id, store_id).remark = String(query.remark ?? '').trim() || fail(400, '请输入备注')
  return done(null, '备注成功')
})

handleWork(adminWork.setOfflinePay, storeWork.setStoreOfflinePay, ({ query, db, store_id }) => {
  payOrder(db, soldOrder(db, query.order_id, store_id), 'offline')
  return done(null, '已确认付款')
})

/** Suppliers don't sell here yet. */
handleWork(adminWork.setOrderRemind, storeWork.setStoreOrderRemind, ({ query, db, store_id }) => {
  soldOrder(db, query.order_id, store_id)
  return done(null, '已提醒供应商发货')
})

handleWork(adminWork.erpConfig, storeWork.storeErpConfig, () => ({ open_erp: false }))
