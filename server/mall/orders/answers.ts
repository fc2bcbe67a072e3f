import type { BuyerOrder, BuyerOrderDetail, OrderGoods, OrderParcel, OrderRefund, OrderSums } from '../../../src/mall/endpoints/orders'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { moneyText, sumOf } from '../money'
import { shopById } from '../shops/shopData'
import { groupStatus } from '../activities/groups'
import { afterSalesOf, isOpen } from './afterSales'
import { notWrittenOff } from './life'
import type { MallOrder, OrderLine, Parcel, Sums } from './orderData'
import { openedBy } from './parting'

export const payTypeNames: Record<string, string> = {
  weixin: '微信支付',
  alipay: '支付宝支付',
  yue: '余额支付',
  offline: '线下支付',
  '': '未支付',
}

const deliveryNames = { 1: '商城配送', 2: '到店核销', 3: '门店配送' }

/** The order's state as all sides name it. */
export function stateOf({ status, paid, pay_type, shipping_type }: MallOrder): { _type: number; _title: string } {
  if (status === -2) return { _type: -2, _title: '已取消' }
  if (status === -1) return { _type: -1, _title: '已退款' }
  if (!paid) return { _type: 0, _title: pay_type === 'offline' ? '线下待付款' : '待付款' }
  if (status === 1) return { _type: 2, _title: '待收货' }
  if (status === 2) return { _type: 3, _title: '待评价' }
  if (status === 3) return { _type: 4, _title: '已完成' }
  if (shipping_type === 2) return { _type: 5, _title: status === 5 ? '部分核销' : '待核销' }
  return { _type: 1, _title: status === 4 ? '部分发货' : '待发货' }
}

export const asOrderGoods = (line: OrderLine, cart_num = line.cart_num): OrderGoods & { cart_id: number } => ({
  unique: String(line.cart_id),
  cart_id: line.cart_id,
  product_id: line.product_id,
  cart_num,
  is_reply: line.is_reply,
  is_gift: line.is_gift,
  truePrice: moneyText(line.truePrice),
  refund_num: line.refund_num,
  is_writeoff: notWrittenOff(line) === 0,
  surplus_num: notWrittenOff(line),
  productInfo: {
    image: line.image,
    store_name: line.store_name,
    ...(line.integral && { integral: line.integral }),
    price: moneyText(line.price),
    attrInfo: { unique: line.unique, suk: line.suk, image: line.image, price: moneyText(line.truePrice), stock: 0 },
  },
})

/** The goods of a parcel, in its number. */
export const parcelGoods = (order: MallOrder, { goods }: Pick<Parcel, 'goods'>) =>
  goods.map(({ cart_id, cart_num }) =>
    asOrderGoods(
      order.goods.find((line) => line.cart_id === cart_id)!,
      cart_num,
    ),
  )

const asParcel = (order: MallOrder, parcel: Parcel): OrderParcel => ({
  order_id: parcel.order_id,
  _status: { _title: parcel.received_time ? '已收货' : '待收货' },
  cartInfo: parcelGoods(order, parcel),
})

export const asSums = (sums: Sums): OrderSums => ({
  total_price: moneyText(sums.total_price),
  pay_postage: moneyText(sums.pay_postage),
  first_order_price: moneyText(sums.first_order_price),
  vip_true_price: moneyText(sums.vip_true_price),
  coupon_price: moneyText(sums.coupon_price),
  deduction_price: moneyText(sums.deduction_price),
  pay_integral: sums.pay_integral,
  promotions_detail: sums.promotions_detail.map(({ title, promotions_price }) => ({
    title,
    promotions_price: moneyText(promotions_price),
  })),
  pay_price: moneyText(sums.pay_price),
})

export const totalOf = ({ goods }: MallOrder) => sumOf(goods, ({ cart_num }) => cart_num)

export const asBuyerOrder = (order: MallOrder): BuyerOrder => ({
  id: order.id,
  order_id: order.order_id,
  store_id: order.store_id,
  _status: stateOf(order),
  type: order.type,
  product_type: order.product_type,
  delivery_type: order.parcels.at(-1)?.delivery_type ?? '',
  cartInfo: order.goods.map((line) => asOrderGoods(line)),
  total_num: totalOf(order),
  pay_price: moneyText(order.pay_price),
  _add_time: clockText(order.add_time),
  stop_time: order.stop_time,
})

export const asRefunds = (db: Db, order: MallOrder): OrderRefund[] =>
  afterSalesOf(db, order).map(({ id, order_id, refund_type, refund_price, goods }) => ({
    id,
    order_id,
    refund_type,
    refund_price: moneyText(refund_price),
    cartInfo: goods,
  }))

/** An order with all that its buyer and its seller see; opened by a parcel's number it tells of that parcel alone. */
export function asOrderRecord(db: Db, whole: MallOrder, number = whole.order_id): BuyerOrderDetail {
  const order = openedBy(db, whole, number)
  const parcel = order.parcels.at(-1)
  const isParted = order === whole && (order.parcels.length > 1 || order.status === 4)
  const shop = shopById(db, order.store_id)
  const state = stateOf(order)
  const coupon = db.coupons.find(({ id }) => id === order.give_coupon_id)
  return {
    ...asBuyerOrder(order),
    uid: order.uid,
    status: order.status,
    paid: order.paid,
    pay_type: order.pay_type,
    _status: {
      ...state,
      _payType: payTypeNames[order.pay_type] ?? '',
      _deliveryType: order.product_type === 1 ? '虚拟发货' : deliveryNames[order.shipping_type],
    },
    remark: order.remark,
    shipping_type: order.shipping_type,
    reservation_type: order.reservation_type,
    real_name: order.real_name,
    user_phone: order.user_phone,
    user_address: order.user_address,
    split: isParted ? order.parcels.map((each) => asParcel(order, each)) : [],
    give_coupon: coupon ? [{ coupon_title: coupon.coupon_title }] : [],
    give_integral: order.give_integral,
    refund: asRefunds(db, order),
    refund_status: order.status === -1 ? 2 : afterSalesOf(db, order).some(isOpen) ? 1 : 0,
    pinkStatus: groupStatus(db, order) ?? null,
    pink_id: order.pink_id,
    delivery_type: parcel?.delivery_type ?? '',
    delivery_name: parcel?.delivery_name ?? '',
    delivery_id: parcel?.delivery_id ?? '',
    mark: order.mark,
    fictitious_content: order.fictitious_content,
    virtual_info: order.virtual_info.length ? order.virtual_info : '',
    custom_form: order.custom_form,
    custom_form_title: '',
    _pay_time: order.pay_time ? clockText(order.pay_time) : '',
    delivery_time: order.delivery_time,
    latitude: order.latitude,
    longitude: order.longitude,
    delivery_voucher: parcel?.delivery_voucher ?? '',
    delivery_voucher_img: parcel?.delivery_voucher_img ?? [],
    ...asSums(order),
    coupon_id: order.coupon_id,
    use_integral: order.use_integral,
    verify_code: order.paid && order.shipping_type === 2 ? order.verify_code : '',
    storeInfo: shop && {
      id: shop.id,
      name: shop.name,
      phone: shop.phone,
      detailed_address: shop.address + shop.detailed_address,
      latitude: shop.latitude,
      longitude: shop.longitude,
      day_time: `${shop.day_start}-${shop.day_end}`,
    },
    invoice: order.invoice && { is_invoice: order.is_invoice, ...order.invoice },
  }
}
