import { orders, type OrderForm, type OrderPreview } from '../../../src/mall/endpoints/orders'
import type { Db } from '../../core/db'
import { buyerOf } from '../buyers/buyerData'
import { asHeldCoupon } from '../buyers/coupons'
import { asCartLine } from '../cart/cart'
import type { PricedLine } from '../cart/cartData'
import { handleMall } from '../handle'
import { asSums } from './answers'
import { askedOf } from './askedFields'
import { addressFor, choiceOf, linesToOrder, placeOrder, waysOf } from './placing'
import { priceOrder, usableCoupons } from './pricing'

/** What an order of these goods comes to. */
export function previewOrder(db: Db, uid: number, lines: PricedLine[], form: Partial<OrderForm>): OrderPreview {
  const { goods } = lines[0]!
  const sums = priceOrder(db, uid, lines, choiceOf(form))
  return {
    ...asSums(sums),
    couponId: sums.coupon?.id ?? 0,
    cartInfo: lines.map((line) => asCartLine(db, line)),
    addressInfo: addressFor(db, uid, form.addressId) ?? null,
    deliveryType: waysOf(lines),
    product_type: goods.product_type,
    reservation_type: goods.reservation_type,
    coupons: usableCoupons(db, uid, lines).map(({ held, coupon }) => asHeldCoupon(held, coupon)),
    integral: buyerOf(db, uid).integral,
    custom_form: askedOf(goods),
    special_invoice: true,
  }
}

handleMall(orders.getOrderConfirm, ({ query, member: { member_id }, db }) =>
  previewOrder(db, member_id, linesToOrder(db, member_id, query.cartId), query),
)

handleMall(orders.createOrder, ({ query, member, db }) => ({ order_id: placeOrder(db, member, query).order_id }))
