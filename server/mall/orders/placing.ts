import type { OrderForm } from '../../../src/mall/endpoints/orders'
import { clockText, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { idList } from '../../core/fields'
import { fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { addressText, buyerOf } from '../buyers/buyerData'
import { checkLine, type PricedLine, priceLine } from '../cart/cartData'
import { toCents } from '../money'
import type { MallOrder, OrderLine } from './orderData'
import { type PriceChoice, priceOrder } from './pricing'

/** An unpaid order closes after half an hour. */
const payWithin = 1800

type Keys = Partial<OrderForm>

export const choiceOf = ({ delivery_type, couponId, noCoupon, useIntegral }: Keys): PriceChoice => ({
  delivery_type: ([1, 2, 3] as const).find((mode) => mode === Number(delivery_type)) ?? 1,
  coupon: Number(couponId) || undefined,
  noCoupon: Boolean(Number(noCoupon)),
  useIntegral: Boolean(Number(useIntegral)),
})

/** The lines that the order is made of; none of them may have been ordered or deleted since. */
export function linesToOrder(db: Db, uid: number, cartId: unknown): PricedLine[] {
  const ids = idList(cartId as string)
  const lines = db.cartLines.filter((line) => line.uid === uid && ids.includes(line.id))
  if (!ids.length || lines.length < ids.length) fail(400, '购物车商品已失效，请重新选择')
  return lines.map((line) => priceLine(db, line))
}

export const addressFor = (db: Db, uid: number, addressId: unknown) => {
  const own = db.buyerAddresses.filter((address) => address.uid === uid)
  return Number(addressId) ? own.find(({ id }) => id === Number(addressId)) : (own.find(({ is_default }) => is_default) ?? own[0])
}

/** The ways that all of the goods allow. */
export const waysOf = (lines: PricedLine[]) =>
  (['1', '2', '3'] as const).filter((mode) => lines.every(({ goods }) => goods.deliveryType.includes(mode)))

export const asOrderLine = ({ cart, goods, spec, price, truePrice, integral }: PricedLine): OrderLine => ({
  cart_id: cart.id,
  product_id: goods.id,
  unique: spec.unique,
  suk: spec.suk,
  store_name: goods.store_name,
  image: spec.image || goods.image,
  store_id: goods.store_id,
  cart_num: cart.cart_num,
  price,
  truePrice,
  integral,
  is_gift: 0,
  is_reply: 0,
  shipped: 0,
  written_off: 0,
  refund_num: 0,
})

const orderNumber = (id: number, time: number) => `wx${clockText(time).replace(/\D/g, '')}${String(id).padStart(4, '0')}`

type Given = Pick<MallOrder, 'uid' | 'goods' | 'real_name' | 'user_phone'> & Partial<MallOrder>

/** An order as it begins. */
export function newOrder(db: Db, given: Given): MallOrder {
  const id = nextId(db.mallOrders, 3001)
  const { add_time = unixNow() } = given
  return {
    id,
    order_id: orderNumber(id, add_time),
    placed_by: 0,
    store_id: 0,
    type: 0,
    activity_id: 0,
    pink_id: 0,
    product_type: 0,
    reservation_type: 0,
    parcels: [],
    status: 0,
    paid: 0,
    pay_type: '',
    add_time,
    pay_time: 0,
    stop_time: add_time + payWithin,
    ship_time: 0,
    received_time: 0,
    is_hidden: 0,
    shipping_type: 1,
    user_address: '',
    longitude: '',
    latitude: '',
    delivery_time: '',
    verify_code: String((id * 48_271) % 10 ** 8).padStart(8, '0') + String(id).padStart(4, '0'),
    total_price: 0,
    pay_postage: 0,
    first_order_price: 0,
    vip_true_price: 0,
    coupon_price: 0,
    deduction_price: 0,
    pay_integral: 0,
    promotions_detail: [],
    pay_price: 0,
    coupon_id: 0,
    use_integral: 0,
    give_integral: 0,
    give_exp: 0,
    give_coupon_id: 0,
    invoice: null,
    is_invoice: 0,
    mark: '',
    remark: '',
    custom_form: [],
    fictitious_content: '',
    virtual_info: [],
    ...given,
  }
}

/** What an order keeps of one of the buyer's headers. */
export function invoiceFor(db: Db, uid: number, id: unknown): MallOrder['invoice'] {
  const header = db.invoiceHeaders.find((each) => each.uid === uid && each.id === Number(id))
  return header ? { type: header.type, header_type: header.header_type, name: header.name } : null
}

/** Who buys, by the name that fetches the goods. */
type Customer = Pick<Member, 'member_id' | 'nickname' | 'member_mobile'>

/** Where the goods go, or who fetches them. */
function receiver(db: Db, member: Customer, { addressId }: Keys, isDelivered: boolean) {
  if (!isDelivered) return { real_name: member.nickname, user_phone: member.member_mobile }
  const address = addressFor(db, member.member_id, addressId) ?? fail(400, '请选择收货地址')
  const { real_name, phone, longitude, latitude } = address
  return { real_name, user_phone: phone, user_address: addressText(address), longitude, latitude }
}

/** Who handles the goods: the store that sells them, else the one that the buyer has chosen. */
export const handlerOf = ({ store_id }: Pick<OrderLine, 'store_id'>, chosen: number) => store_id || chosen

/** Takes the goods off the shelf, so that the last piece is sold once. */
export function moveStock(db: Db, order: MallOrder, sign: 1 | -1, goods: Pick<OrderLine, 'cart_id' | 'cart_num'>[] = order.goods) {
  for (const { cart_id, cart_num } of goods) {
    const line = order.goods.find((each) => each.cart_id === cart_id)!
    const spec = db.goods.find(({ id }) => id === line.product_id)?.specs.find(({ unique }) => unique === line.unique)
    if (spec) spec.stock += sign * cart_num
    const activity = db.mallActivities.find(({ id }) => id === order.activity_id)
    if (activity) activity.stock += sign * cart_num
  }
}

export function placeOrder(db: Db, member: Customer, form: Keys) {
  const { member_id: uid } = member
  const lines = linesToOrder(db, uid, form.cartId)
  lines.forEach((line) => checkLine(db, line))
  const { goods, activity } = lines[0]!
  const { product_type, reservation_type } = goods
  const choice = choiceOf(form)
  const isAtBuyers = product_type === 6 && Number(form.reservation_type || reservation_type) === 3
  // Codes travel by themselves, services and cards are used at a store.
  const shipping_type = product_type === 0 ? choice.delivery_type : product_type === 1 ? 1 : 2
  if (product_type === 0 && !waysOf(lines).includes(`${shipping_type}`)) fail(400, '所选商品不支持该配送方式')

  const chosen = shipping_type === 1 ? 0 : Number(form.store_id) || 0
  const sellers = new Set(lines.map(({ goods }) => handlerOf(goods, chosen)))
  if (shipping_type !== 1 && sellers.has(0)) fail(400, '请选择门店')

  const { coupon, ...sums } = priceOrder(db, uid, lines, choice)
  if (toCents(Number(form.pay_price)) !== sums.pay_price) fail(400, '价格已变动，请重新确认')
  const buyer = buyerOf(db, uid)
  if (sums.pay_integral > buyer.integral) fail(400, '积分不足')

  const order = newOrder(db, {
    uid,
    goods: lines.map(asOrderLine),
    ...receiver(db, member, form, isAtBuyers || (product_type === 0 && shipping_type !== 2)),
    ...sums,
    store_id: sellers.size === 1 ? [...sellers][0] : 0,
    type: activity?.type ?? (product_type === 5 ? 11 : 0),
    activity_id: activity?.id ?? 0,
    pink_id: Number(form.pinkId) || 0,
    product_type,
    reservation_type: isAtBuyers ? 3 : reservation_type,
    shipping_type,
    delivery_time: form.delivery_time ?? '',
    coupon_id: coupon?.id ?? 0,
    invoice: invoiceFor(db, uid, form.invoice_id),
    mark: form.mark ?? '',
    custom_form: form.custom_form ?? [],
    ...(form.day && { reservation: { reservation_time_id: Number(form.reservation_time_id), day: form.day } }),
  })
  db.mallOrders.unshift(order)
  moveStock(db, order, -1)
  buyer.integral -= sums.pay_integral
  if (coupon) coupon.order_id = order.id
  db.cartLines = db.cartLines.filter((line) => !lines.some(({ cart }) => cart === line))
  return order
}
