import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import { buyerOf } from '../buyers/buyerData'
import { sumOf, toCents } from '../money'
import { unsent } from './life'
import type { AfterSale, MallOrder, OrderLine } from './orderData'
import { moveStock } from './placing'

type Pieces = Pick<OrderLine, 'cart_id' | 'cart_num'>[]

/** Of an order, or of one of its parcels. */
export const afterSalesOf = (db: Db, { order_id }: Pick<MallOrder, 'order_id'>) =>
  db.afterSales.filter(({ store_order_sn, parcel_sn, is_cancel }) => [store_order_sn, parcel_sn].includes(order_id) && !is_cancel)

/** Neither refused nor refunded yet. */
export const isOpen = ({ refund_type, is_cancel }: AfterSale) => !is_cancel && ![3, 6].includes(refund_type)

const comesBack = ({ apply_type }: Pick<AfterSale, 'apply_type'>) => [2, 3].includes(apply_type)

export const returnable = ({ cart_num, refund_num, is_gift }: OrderLine) => (is_gift ? 0 : cart_num - refund_num)

/** Named pieces, or all that can go back. */
export function piecesOf(order: MallOrder, named?: Pieces): Pieces {
  const pieces = named?.length
    ? named.map(({ cart_id, cart_num }) => ({ cart_id: Number(cart_id), cart_num: Number(cart_num) }))
    : order.goods.map((line) => ({ cart_id: line.cart_id, cart_num: returnable(line) })).filter(({ cart_num }) => cart_num > 0)
  const fits = ({ cart_id, cart_num }: Pieces[number]) => {
    const line = order.goods.find((each) => each.cart_id === cart_id)
    return line && Number.isInteger(cart_num) && cart_num > 0 && cart_num <= returnable(line)
  }
  const isTwice = new Set(pieces.map(({ cart_id }) => cart_id)).size < pieces.length
  if (!pieces.length || isTwice || !pieces.every(fits)) fail(400, '退货数量超出可退数量')
  return pieces
}

/** What went back already, or is about to. */
export const granted = (db: Db, order: MallOrder) =>
  sumOf(
    afterSalesOf(db, order).filter(({ refund_type }) => refund_type !== 3),
    ({ refund_price }) => refund_price,
  )

/** Their share of what was paid; the last pieces get what is left, and the postage if nothing was sent. */
export function refundPrice(db: Db, order: MallOrder, pieces: Pieces) {
  const isAll = order.goods.every((line) => returnable(line) <= (pieces.find(({ cart_id }) => cart_id === line.cart_id)?.cart_num ?? 0))
  const forGoods = order.pay_price - order.pay_postage
  const left = (order.parcels.length ? forGoods : order.pay_price) - granted(db, order)
  if (isAll) return Math.max(toCents(left), 0)
  const worth = sumOf(pieces, ({ cart_id, cart_num }) => order.goods.find((line) => line.cart_id === cart_id)!.truePrice * cart_num)
  return Math.max(Math.min(toCents(order.total_price ? (forGoods * worth) / order.total_price : 0), toCents(left)), 0)
}

const countReturns = (order: MallOrder, { goods }: Pick<AfterSale, 'goods'>, sign: 1 | -1) => {
  for (const { cart_id, cart_num } of goods) order.goods.find((line) => line.cart_id === cart_id)!.refund_num += sign * cart_num
}

export type Application = Pick<AfterSale, 'apply_type' | 'reason'> & Partial<Pick<AfterSale, 'refund_explain' | 'refund_img' | 'parcel_sn'>>

export function applyAfterSale(db: Db, order: MallOrder, application: Application, named?: Pieces) {
  if (!order.paid || order.status < 0) fail(400, '订单不能申请售后')
  const goods = piecesOf(order, named)
  const refund_price = refundPrice(db, order, goods)
  const now = unixNow()
  const id = nextId(db.afterSales, 6001)
  const afterSale: AfterSale = {
    id,
    order_id: `sh${order.order_id.slice(2, 16)}${id}`,
    store_order_sn: order.order_id,
    parcel_sn: '',
    uid: order.uid,
    store_id: order.store_id,
    goods,
    refund_type: comesBack(application) ? 2 : 0,
    is_cancel: 0,
    is_hidden: 0,
    refund_price,
    refund_explain: '',
    refund_img: [],
    refuse_reason: '',
    refund_express_name: '',
    refund_express: '',
    refund_goods_explain: '',
    refund_goods_img: [],
    remark: '',
    add_time: now,
    status_time: now,
    ...application,
  }
  countReturns(order, afterSale, 1)
  db.afterSales.unshift(afterSale)
  return afterSale
}

function step(afterSale: AfterSale, from: AfterSale['refund_type'][], fields: Partial<AfterSale>) {
  if (afterSale.is_cancel || !from.includes(afterSale.refund_type)) fail(400, '售后状态已变化，请刷新')
  Object.assign(afterSale, fields, { status_time: unixNow() })
}

const orderOf = (db: Db, { store_order_sn }: AfterSale) => db.mallOrders.find(({ order_id }) => order_id === store_order_sn)!

/** The seller wants the goods back first. */
export function agreeReturn(afterSale: AfterSale) {
  if (!comesBack(afterSale)) fail(400, '该售后无需退货')
  step(afterSale, [0, 2], { refund_type: 4 })
}

type SentBack = Pick<AfterSale, 'refund_express_name' | 'refund_express' | 'refund_goods_explain' | 'refund_goods_img'>

export const sendBack = (afterSale: AfterSale, parcel: SentBack) => step(afterSale, [4], { ...parcel, refund_type: 5 })

export function refuseAfterSale(db: Db, afterSale: AfterSale, refuse_reason: string) {
  step(afterSale, [0, 1, 2, 4, 5], { refund_type: 3, refuse_reason })
  countReturns(orderOf(db, afterSale), afterSale, -1)
}

export function cancelAfterSale(db: Db, afterSale: AfterSale) {
  step(afterSale, [0, 1, 2, 4, 5], { is_cancel: 1 })
  countReturns(orderOf(db, afterSale), afterSale, -1)
}

/** The money goes back: to the balance, if it came from there. */
export function refund(db: Db, afterSale: AfterSale, price = afterSale.refund_price) {
  const order = orderOf(db, afterSale)
  const others = granted(db, order) - afterSale.refund_price
  if (!(price >= 0) || toCents(price + others) > order.pay_price) fail(400, '退款金额不能大于支付金额')
  step(afterSale, [0, 1, 2, 4, 5], { refund_type: 6, refund_price: toCents(price) })
  const buyer = buyerOf(db, order.uid)
  if (order.pay_type === 'yue') buyer.now_money = toCents(buyer.now_money + price)
  moveStock(db, order, 1, afterSale.goods)
  if (order.goods.every((line) => returnable(line) === 0) && !afterSalesOf(db, order).some(isOpen)) {
    order.status = -1
    buyer.integral += order.pay_integral
  } else if (order.status === 4 && !order.goods.some(unsent)) {
    order.status = 1
  }
}
