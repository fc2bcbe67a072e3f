import { orders } from '../../../src/mall/endpoints/orders'
import { buyerOf } from '../buyers/buyerData'
import { asHeldCoupon } from '../buyers/coupons'
import { asCartLine } from '../cart/cart'
import { handleMall } from '../handle'
import { asSums } from './answers'
import { addressFor, choiceOf, linesToOrder, placeOrder, waysOf } from './placing'
import { priceOrder, usableCoupons } from './pricing'

handleMall(orders.getOrderConfirm, ({ query, member: { member_id }, db }) => {
  const lines = linesToOrder(db, member_id, query.cartId)
  const [{ goods: { product_type, reservation_type } }] = lines
  const sums = priceOrder(db, member_id, lines, choiceOf(query))
  return {
    ...asSums(sums),
    couponId: sums.coupon?.id ?? 0,
    cartInfo: lines.map((line) => asCartLine(db, line)),
    addressInfo: addressFor(db, member_id, query.addressId) ?? null,
    deliveryType: waysOf(lines),
    product_type,
    reservation_type,
    coupons: usableCoupons(db, member_id, lines).map(({ held, coupon }) => asHeldCoupon(held, coupon)),
    integral: buyerOf(db, member_id).integral,
    custom_form: [],
    special_invoice: 1,
  }
})

handleMall(orders.createOrder, ({ query, member, db }) => ({ order_id: placeOrder(db, member, query).order_id }))
