import { orders } from '../../../src/mall/endpoints/orders'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { addCartLine, checkLine, priceLine } from '../cart/cartData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { rowsOf } from '../paging'
import { asBuyerOrder, asOrderRecord, stateOf } from './answers'
import { isOpen } from './afterSales'
import { closeOrder, orderByNumber, ordersNow, receiveOrder } from './life'
import type { MallOrder } from './orderData'

const ownOrders = (db: Db, { member_id }: Member) => ordersNow(db).filter(({ uid, is_hidden }) => uid === member_id && !is_hidden)

function ownOrder(db: Db, { member_id }: Member, order_id: unknown) {
  const order = orderByNumber(db, order_id)
  return order?.uid === member_id ? order : fail(400, '订单不存在')
}

/** The states behind each tab of the buyer's list. */
const tabs: Record<string, number[] | undefined> = { 0: [0], 1: [1], 2: [2, 5], 3: [3] }

/** An unknown tab holds all. */
const inTab = (tab: string) => (order: MallOrder) => tabs[tab]?.includes(stateOf(order)._type) ?? true

handleMall(orders.getOrderList, ({ query, member, db }) => {
  const { status, type, search = '' } = query
  const found = ownOrders(db, member).filter(
    (order) =>
      inTab(String(status))(order) &&
      (!Number(type) || order.type === Number(type)) &&
      [order.order_id, ...order.goods.map(({ store_name }) => store_name)].some((text) => text.includes(String(search).trim())),
  )
  return rowsOf(found, query).map(asBuyerOrder)
})

const list = '/pages_d/goods/order_list/index'

const menu = [
  { title: '待付款', icon: 'money', url: `${list}?status=0`, tab: '0' },
  { title: '待发货', icon: 'box', url: `${list}?status=1`, tab: '1' },
  { title: '待收货', icon: 'truck', url: `${list}?status=2`, tab: '2' },
  { title: '待评价', icon: 'chat', url: `${list}?status=3`, tab: '3' },
]
const afterSaleEntry = { title: '售后/退款', icon: 'refund', url: '/pages_d/users/user_return_list/index?isT=1' }

handleMall(orders.getOrderOverview, ({ member, db }) => {
  if (!member) return { orderMenu: [...menu.map(({ title, icon, url }) => ({ title, icon, url })), afterSaleEntry] }
  const own = ownOrders(db, member)
  const paid = own.filter((order) => order.paid)
  const unpaid = own.find((order) => stateOf(order)._type === 0 && order.pay_type !== 'offline')
  return {
    orderMenu: [
      ...menu.map(({ tab, ...entry }) => ({ ...entry, num: own.filter(inTab(tab)).length })),
      { ...afterSaleEntry, num: db.afterSales.filter((each) => each.uid === member.member_id && isOpen(each)).length },
    ],
    notPayOrder: unpaid ? { img: unpaid.goods[0]!.image, stop_time: unpaid.stop_time } : null,
    order: {
      user_order: 1,
      price: moneyText(sumOf(paid, ({ pay_price }) => pay_price)),
      num: paid.length,
      consignment: own.filter(inTab('1')).length,
    },
  }
})

handleMall(orders.getOrderDetail, ({ query, member, db }) => asOrderRecord(db, ownOrder(db, member, query.order_id), query.order_id))

handleMall(orders.postOrderCancel, ({ query, member, db }) => {
  closeOrder(db, ownOrder(db, member, query.order_id))
  return done(null, '取消成功')
})

handleMall(orders.delOrder, ({ query, member, db }) => {
  const order = ownOrder(db, member, query.order_id)
  if (![-2, -1, 2, 3].includes(order.status)) fail(400, '该订单无法删除')
  order.is_hidden = 1
  return done(null, '删除成功')
})

handleMall(orders.postOrderReceive, ({ query, member, db }) => {
  receiveOrder(ownOrder(db, member, query.order_id))
  return done(null, '收货成功')
})

/** The same goods at today's price, as lines for one order alone. */
handleMall(orders.postOrderAgain, ({ query, member, db }) => {
  const wanted = ownOrder(db, member, query.order_id)
    .goods.filter(({ is_gift }) => !is_gift)
    .map(({ product_id, unique, cart_num }) => ({
      uid: member.member_id,
      product_id,
      unique,
      cart_num,
      is_new: 1 as const,
      activity_id: 0,
    }))
  for (const line of wanted) checkLine(db, priceLine(db, { id: 0, ...line }))
  return { cartId: wanted.map((line) => addCartLine(db, line).id).join(',') }
})
