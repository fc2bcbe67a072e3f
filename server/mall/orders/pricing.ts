import type { Db } from '../../core/db'
import { unixNow } from '../../core/clock'
import { buyerOf } from '../buyers/buyerData'
import { type HeldCoupon, type StoredCoupon, takesCoupon } from '../buyers/couponData'
import type { PricedLine } from '../cart/cartData'
import { promotions, promotionsOf } from '../goods/promotions'
import { sumOf, toCents } from '../money'
import type { MallOrder, Sums } from './orderData'

export interface PriceChoice {
  delivery_type: 1 | 2 | 3
  /** One of the buyer's own coupons. Without it the best one is taken, unless they want none. */
  coupon?: number
  noCoupon: boolean
  useIntegral: boolean
}

/** From this sum on goods are delivered for nothing. */
const freeFrom = 99
const postages = { 1: 8, 2: 0, 3: 6 }

const firstOrder = { from: 50, off: 5 }

/** Points for a yuan, and how much of an order they can pay. */
const pointsPerYuan = 100
const largestShare = 0.5

const paid = ({ truePrice, cart }: PricedLine) => truePrice * cart.cart_num

/** What promotions and coupons work on: goods of an activity have their price already. */
const ordinary = (lines: PricedLine[]) => lines.filter(({ activity }) => !activity)

const hasPaid = (db: Db, uid: number) => db.mallOrders.some((order) => order.uid === uid && order.paid)

const promotionsReached = (lines: PricedLine[]) =>
  promotions.filter(
    ({ id, over }) =>
      sumOf(
        ordinary(lines).filter(({ goods }) => promotionsOf(goods).some((promotion) => promotion.id === id)),
        paid,
      ) >= over,
  )

function couponValue(lines: PricedLine[], coupon: StoredCoupon) {
  const sum = sumOf(
    ordinary(lines).filter(({ goods }) => takesCoupon(goods, coupon)),
    paid,
  )
  if (!sum || sum < coupon.use_min_price) return 0
  return coupon.coupon_type === 2 ? toCents(sum * (1 - coupon.coupon_price / 100)) : Math.min(coupon.coupon_price, sum)
}

/** The buyer's own coupons that take something off, the best first. */
export function usableCoupons(db: Db, uid: number, lines: PricedLine[]) {
  return db.heldCoupons
    .filter((held) => held.uid === uid && !held.order_id && held.end_time > unixNow())
    .map((held) => {
      const coupon = db.coupons.find(({ id }) => id === held.coupon_id)!
      return { held, coupon, value: couponValue(lines, coupon) }
    })
    .filter(({ value }) => value > 0)
    .sort((one, other) => other.value - one.value)
}

type Priced = Sums & Pick<MallOrder, 'use_integral' | 'give_integral'> & { coupon?: HeldCoupon }

/** Everything that an order of these goods costs now. */
export function priceOrder(db: Db, uid: number, lines: PricedLine[], choice: PriceChoice): Priced {
  const total_price = sumOf(lines, paid)
  const reached = promotionsReached(lines)
  const promotions_detail = reached.filter(({ off }) => off > 0).map(({ desc, off }) => ({ title: desc, promotions_price: off }))

  let rest = total_price - sumOf(promotions_detail, ({ promotions_price }) => promotions_price)
  const first_order_price = ordinary(lines).length && rest >= firstOrder.from && uid && !hasPaid(db, uid) ? firstOrder.off : 0
  rest -= first_order_price

  const coupons = choice.noCoupon ? [] : usableCoupons(db, uid, lines)
  const used = choice.coupon ? coupons.find(({ held }) => held.id === choice.coupon) : coupons[0]
  const coupon_price = Math.min(used?.value ?? 0, rest)
  rest -= coupon_price

  const price_integral = sumOf(lines, ({ integral, cart }) => integral * cart.cart_num)
  const spare = Math.max(buyerOf(db, uid).integral - price_integral, 0)
  const use_integral = choice.useIntegral ? Math.min(spare, Math.floor(rest * largestShare * pointsPerYuan)) : 0
  const deduction_price = toCents(use_integral / pointsPerYuan)
  rest -= deduction_price

  const isSent = lines.some(({ goods }) => goods.product_type === 0)
  const pay_postage = isSent && total_price < freeFrom ? postages[choice.delivery_type] : 0
  return {
    total_price,
    pay_postage,
    first_order_price,
    vip_true_price: sumOf(lines, ({ price, truePrice, cart }) => (price - truePrice) * cart.cart_num),
    coupon_price: toCents(coupon_price),
    deduction_price,
    pay_integral: price_integral + use_integral,
    use_integral,
    promotions_detail,
    pay_price: toCents(rest + pay_postage),
    give_integral: sumOf(reached, ({ give_integral }) => give_integral),
    coupon: used?.held,
  }
}
