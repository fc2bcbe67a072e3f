import type { Db } from '../../core/db'
import { sumOf, toCents } from '../money'
import type { MallOrder, OrderLine, Parcel, Sums } from './orderData'
import { handlerOf, newOrder } from './placing'

type Lines = Pick<OrderLine, 'truePrice' | 'price' | 'cart_num'>[]

const worthOf = (goods: Lines) => sumOf(goods, ({ truePrice, cart_num }) => truePrice * cart_num)

/**
 * The sums of a part of an order, with its share of what goes for the whole. `before` are the goods of the parts that
 * come first: together all parts come to the whole, to the cent.
 */
function sumsOfPart(order: MallOrder, goods: Lines, before: Lines): Sums & Pick<MallOrder, 'use_integral'> {
  const upTo = (sum: number, some: Lines) => (order.total_price ? (sum * worthOf(some)) / order.total_price : some.length && sum)
  const share = (sum: number, round = toCents) => toCents(round(upTo(sum, [...before, ...goods])) - round(upTo(sum, before)))
  const total_price = worthOf(goods)
  const pay_postage = share(order.pay_postage)
  const off = {
    first_order_price: share(order.first_order_price),
    coupon_price: share(order.coupon_price),
    deduction_price: share(order.deduction_price),
  }
  const promotions_detail = order.promotions_detail.map(({ title, promotions_price }) => ({
    title,
    promotions_price: share(promotions_price),
  }))
  return {
    total_price,
    vip_true_price: sumOf(goods, ({ price, truePrice, cart_num }) => (price - truePrice) * cart_num),
    pay_postage,
    ...off,
    use_integral: share(order.use_integral, Math.round),
    pay_integral: share(order.pay_integral, Math.round),
    promotions_detail,
    pay_price: toCents(
      total_price + pay_postage - sumOf([...Object.values(off), ...promotions_detail.map((part) => part.promotions_price)], Number),
    ),
  }
}

/** Each store gets an order of its own; the first one goes on under the old number. */
export function partByStore(db: Db, order: MallOrder) {
  const sellers = [...new Set(order.goods.map((line) => handlerOf(line, order.store_id)))]
  if (sellers.length === 1) return [Object.assign(order, { store_id: sellers[0] })]
  const whole = structuredClone(order)
  const goodsOf = (seller: number) => whole.goods.filter((line) => handlerOf(line, whole.store_id) === seller)
  const [first, ...others] = sellers.map((store_id, place) => {
    const goods = goodsOf(store_id)
    return { store_id, goods, ...sumsOfPart(whole, goods, sellers.slice(0, place).flatMap(goodsOf)) }
  })
  const { id: _id, order_id: _number, verify_code: _code, ...rest } = whole
  const parts = others.map((part) => newOrder(db, { ...rest, ...part, give_integral: 0, give_exp: 0, give_coupon_id: 0 }))
  db.mallOrders.splice(db.mallOrders.indexOf(order) + 1, 0, ...parts)
  return [Object.assign(order, first), ...parts]
}

/** Pieces of a line that went back from a parcel, as far as anybody has said from which. */
const returnedFrom = (db: Db, order: MallOrder, { order_id }: Parcel, cart_id: number) =>
  sumOf(
    db.afterSales.filter(
      ({ store_order_sn, parcel_sn, is_cancel, refund_type }) =>
        store_order_sn === order.order_id && ['', order_id].includes(parcel_sn) && !is_cancel && refund_type !== 3,
    ),
    ({ goods }) => goods.find((piece) => piece.cart_id === cart_id)?.cart_num ?? 0,
  )

/** What opens by this number: the order, or one of its parcels with a price and a state of its own. */
export function openedBy(db: Db, order: MallOrder, number: unknown): MallOrder {
  const place = order.parcels.findIndex(({ order_id }) => order_id === number)
  const parcel = order.parcels[place]
  if (!parcel) return order
  const linesOf = ({ goods }: Parcel) =>
    goods.map(({ cart_id, cart_num }) => ({ ...order.goods.find((line) => line.cart_id === cart_id)!, cart_num, shipped: cart_num }))
  const goods = linesOf(parcel).map((line) => ({
    ...line,
    refund_num: Math.min(line.cart_num, returnedFrom(db, order, parcel, line.cart_id)),
  }))
  return {
    ...order,
    ...sumsOfPart(order, goods, order.parcels.slice(0, place).flatMap(linesOf)),
    order_id: parcel.order_id,
    goods,
    parcels: [parcel],
    status: order.status < 0 || order.status === 3 ? order.status : parcel.received_time ? 2 : 1,
  }
}
