import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { buyerOf } from '../buyers/buyerData'
import { holdCoupon } from '../buyers/couponData'
import { goodsById } from '../goods/goodsData'
import { sumOf, toCents } from '../money'
import type { MallOrder, OrderLine, Parcel } from './orderData'
import { partByStore } from './parting'
import { moveStock } from './placing'

type Pieces = Pick<OrderLine, 'cart_id' | 'cart_num'>[]

/** What else a payment sets going: cards, groups. */
const afterPayment: ((db: Db, order: MallOrder) => void)[] = []
export const whenPaid = (then: (typeof afterPayment)[number]) => void afterPayment.push(then)

/** What else becomes of orders that wait to be sent. */
const whileWaiting: ((db: Db, order: MallOrder) => void)[] = []
export const asTimePasses = (then: (typeof whileWaiting)[number]) => void whileWaiting.push(then)

/** The store whose people log in here handles its orders itself; those of others go out so long after the payment. */
const staffedStore = 1
const shipsAfter = 20

export function sendByItself(order: MallOrder) {
  if (order.shipping_type !== 2 && order.store_id !== staffedStore) order.ship_time = unixNow() + shipsAfter
}

/** From this sum on a payment brings a coupon. */
const couponFrom = 300
const givenCoupon = 21

/** All orders, brought up to now: overdue ones have closed, those that nobody handles are on their way. */
export function ordersNow(db: Db) {
  const now = unixNow()
  for (const order of db.mallOrders) {
    if (order.status !== 0) continue
    if (!order.paid && order.pay_type !== 'offline' && order.stop_time <= now) closeOrder(db, order)
    if (order.paid) for (const then of whileWaiting) then(db, order)
    if (order.ship_time && order.ship_time <= now) {
      shipOrder(order, { delivery_type: 'express', delivery_name: '顺丰速运', delivery_id: `SF14${order.id}${order.add_time % 10 ** 6}` })
    }
  }
  return db.mallOrders
}

/** By the number of the order or of a parcel, or by the order's id. */
export const orderByNumber = (db: Db, order_id: unknown) =>
  ordersNow(db).find(
    (order) =>
      [String(order.id), order.order_id].includes(String(order_id)) || order.parcels.some((parcel) => parcel.order_id === order_id),
  )

/** The parcels that a driver brings, or has brought. */
export const deliveriesOf = (db: Db, { member_id }: Member) =>
  ordersNow(db).flatMap((order) => order.parcels.filter(({ driver_uid }) => driver_uid === member_id).map((parcel) => ({ order, parcel })))

/** By the parcel's number, or by the order that it belongs to. */
export const deliveryByNumber = (db: Db, member: Member, number: unknown) =>
  deliveriesOf(db, member).find(({ order, parcel }) => parcel.order_id === number || order === orderByNumber(db, number))

/** Gives back what an order has taken: goods, points, coupon. */
export function closeOrder(db: Db, order: MallOrder) {
  if (order.paid || order.status !== 0) fail(400, '订单状态已变化，请刷新')
  order.status = -2
  moveStock(db, order, 1)
  buyerOf(db, order.uid).integral += order.pay_integral
  const coupon = db.heldCoupons.find(({ id }) => id === order.coupon_id)
  if (coupon) coupon.order_id = 0
}

/** The seller asks for less, or for more to bring it. */
export function repriceOrder(order: MallOrder, price: number) {
  if (order.paid || order.status !== 0) fail(400, '订单状态已变化，不能改价')
  if (!(price >= 0)) fail(400, '请输入正确的金额')
  const less = toCents(order.pay_price - price)
  const title = '商家改价优惠'
  const earlier = order.promotions_detail.find((each) => each.title === title)
  if (less <= 0) order.pay_postage = toCents(order.pay_postage - less)
  else if (earlier) earlier.promotions_price = toCents(earlier.promotions_price + less)
  else order.promotions_detail.push({ title, promotions_price: less })
  order.pay_price = toCents(price)
}

/** The money is there. */
export function payOrder(db: Db, order: MallOrder, pay_type: string) {
  if (order.status !== 0) fail(400, '订单已关闭，无法支付')
  if (order.paid) fail(400, '订单已支付')
  const buyer = buyerOf(db, order.uid)
  if (pay_type === 'yue') {
    if (buyer.now_money < order.pay_price) fail(400, '余额不足')
    buyer.now_money = toCents(buyer.now_money - order.pay_price)
  }
  const now = unixNow()
  const give_coupon_id = order.pay_price >= couponFrom ? givenCoupon : 0
  const give_exp = Math.floor(order.pay_price)
  Object.assign(order, { paid: 1, pay_type, pay_time: now, give_coupon_id, give_exp })
  buyer.integral += order.give_integral
  buyer.exp += give_exp
  if (give_coupon_id && order.uid) holdCoupon(db, order.uid, give_coupon_id)

  for (const part of partByStore(db, order)) {
    for (const { product_id, cart_num } of part.goods) {
      const goods = goodsById(db, product_id)
      if (goods) goods.sales += cart_num
    }
    if (part.product_type === 1) sendCodes(part)
    else sendByItself(part)
    for (const then of afterPayment) then(db, part)
  }
}

/** Codes are there at once. */
function sendCodes(order: MallOrder) {
  const count = sumOf(order.goods, ({ cart_num }) => cart_num)
  order.virtual_info = Array.from({ length: count }, (_, index) => ({
    card_no: `KC${order.verify_code.slice(0, 8)}${index + 1}`,
    card_pwd: String((order.id + index) * 7_368_787).slice(-8),
  }))
  shipOrder(order, { delivery_type: 'fictitious', delivery_name: '', delivery_id: '' })
  receiveOrder(order)
}

/** What is neither sent nor going back. */
export const unsent = ({ cart_num, shipped, refund_num }: OrderLine) => Math.max(cart_num - shipped - refund_num, 0)

type Shipment = Pick<Parcel, 'delivery_type' | 'delivery_name' | 'delivery_id'> & Partial<Parcel>

/** Sends what is left, or the pieces that are named. */
export function shipOrder(order: MallOrder, { goods: named, ...shipment }: Shipment) {
  if (!order.paid || ![0, 4].includes(order.status) || order.shipping_type === 2) fail(400, '订单不能发货')
  const goods =
    named ?? order.goods.map((line) => ({ cart_id: line.cart_id, cart_num: unsent(line) })).filter(({ cart_num }) => cart_num > 0)
  movePieces(order, goods, 'shipped', unsent, '发货数量超出未发货数量')
  order.ship_time = 0
  order.parcels.push({
    order_id: `${order.order_id}-${order.parcels.length + 1}`,
    goods,
    driver_uid: 0,
    sent_time: unixNow(),
    received_time: 0,
    delivery_voucher: '',
    delivery_voucher_img: [],
    ...shipment,
  })
  order.status = order.goods.some(unsent) ? 4 : 1
}

/** Counts pieces of the order's lines, all or none of them. */
function movePieces(
  order: MallOrder,
  pieces: Pieces,
  count: 'shipped' | 'written_off',
  left: (line: OrderLine) => number,
  tooMany: string,
) {
  const moves = pieces.map(({ cart_id, cart_num }) => {
    const line = order.goods.find((each) => each.cart_id === Number(cart_id)) ?? fail(400, '订单中没有该商品')
    return { line, pieces: Number(cart_num) }
  })
  if (!moves.length) fail(400, '请选择商品')
  const isTooMany = (line: OrderLine) => moves.filter((move) => move.line === line).reduce((sum, move) => sum + move.pieces, 0) > left(line)
  if (moves.some(({ line, pieces: number }) => !Number.isInteger(number) || number < 1 || isTooMany(line))) fail(400, tooMany)
  for (const { line, pieces: number } of moves) line[count] += number
}

/** A driver has brought a parcel. The order is there with its last one. */
export function deliverParcel(
  order: MallOrder,
  parcel: Parcel,
  proof: Partial<Pick<Parcel, 'delivery_voucher' | 'delivery_voucher_img'>> = {},
) {
  if (parcel.received_time) fail(400, '订单已送达')
  Object.assign(parcel, proof, { received_time: unixNow() })
  if (order.status === 1 && order.parcels.every(({ received_time }) => received_time)) finish(order)
}

export function receiveOrder(order: MallOrder) {
  if (order.status !== 1) fail(400, order.status === 2 ? '订单已确认收货' : '订单还没有全部发货')
  for (const parcel of order.parcels) parcel.received_time ||= unixNow()
  finish(order)
}

function finish(order: MallOrder) {
  order.status = 2
  order.received_time = unixNow()
}

export const notWrittenOff = ({ cart_num, written_off, refund_num }: OrderLine) => Math.max(cart_num - written_off - refund_num, 0)

/** At a store: all that is left, or the pieces that are named. */
export function writeOffOrder(order: MallOrder, named?: Pieces) {
  if (!order.paid || order.shipping_type !== 2 || ![0, 5].includes(order.status)) fail(400, '订单不能核销')
  const rest = order.goods.map((line) => ({ cart_id: line.cart_id, cart_num: notWrittenOff(line) })).filter(({ cart_num }) => cart_num > 0)
  movePieces(order, named ?? rest, 'written_off', notWrittenOff, '核销数量超出剩余数量')
  if (order.goods.some(notWrittenOff)) order.status = 5
  else finish(order)
}

/** With the review of its last goods an order is done. */
export function reviewLine(order: MallOrder, cart_id: number) {
  const line = order.goods.find((each) => each.cart_id === cart_id) ?? fail(400, '订单中没有该商品')
  // What a card has brought is reviewed while the rest of it is still to come.
  if (order.status !== 2 && order.product_type !== 5) fail(400, '订单还不能评价')
  if (line.is_reply) fail(400, '该商品已评价')
  line.is_reply = 1
  if (order.status === 2 && order.goods.every(({ is_reply, is_gift }) => is_reply || is_gift)) order.status = 3
}
