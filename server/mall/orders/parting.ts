import type { Db } from '../../core/db'
import { sumOf, toCents } from '../money'
import type { MallOrder } from './orderData'
import { handlerOf, newOrder } from './placing'

const goodsSums = ({ goods }: Pick<MallOrder, 'goods'>) => ({
  total_price: sumOf(goods, ({ truePrice, cart_num }) => truePrice * cart_num),
  vip_true_price: sumOf(goods, ({ price, truePrice, cart_num }) => (price - truePrice) * cart_num),
})

/** What is taken off or added for the whole order. */
const sharedSums = ['pay_postage', 'first_order_price', 'coupon_price', 'deduction_price', 'use_integral', 'pay_integral'] as const

type Shared = Pick<MallOrder, (typeof sharedSums)[number] | 'promotions_detail'>

const mapShared = (order: Shared, change: (sum: number, name: string) => number): Shared => ({
  ...Object.fromEntries(sharedSums.map((name) => [name, change(order[name], name)])) as Omit<Shared, 'promotions_detail'>,
  promotions_detail: order.promotions_detail.map(({ title, promotions_price }) => ({ title, promotions_price: change(promotions_price, title) })),
})

const valueOf = (order: Shared, name: string) =>
  order[name as (typeof sharedSums)[number]] ?? order.promotions_detail.find(({ title }) => title === name)!.promotions_price

const priceOf = ({ total_price, pay_postage, first_order_price, coupon_price, deduction_price, promotions_detail }: Shared & { total_price: number }) =>
  toCents(total_price + pay_postage - first_order_price - coupon_price - deduction_price - sumOf(promotions_detail, ({ promotions_price }) => promotions_price))

/** Each store gets an order of its own, with its share of what was taken off; the first one goes on under the old number. */
export function partByStore(db: Db, order: MallOrder) {
  const sellers = [...new Set(order.goods.map((line) => handlerOf(line, order.store_id)))]
  if (sellers.length === 1) {
    order.store_id = sellers[0]
    return [order]
  }
  const { id: _id, order_id: _number, verify_code: _code, ...whole } = structuredClone(order)
  const goodsOf = (seller: number) => order.goods.filter((line) => handlerOf(line, whole.store_id) === seller)
  let left: Shared = whole
  const parts = sellers.slice(1).map((store_id, place) => {
    const goods = goodsOf(store_id)
    const sums = goodsSums({ goods })
    const share = whole.total_price && sums.total_price / whole.total_price
    const own = mapShared(whole, (sum, name) => (name.endsWith('_integral') ? Math.floor(sum * share) : toCents(sum * share)))
    left = mapShared(left, (sum, name) => toCents(sum - valueOf(own, name)))
    const part = newOrder(db, { ...whole, ...sums, ...own, goods, store_id, pay_price: priceOf({ ...sums, ...own }), give_integral: 0, give_exp: 0, give_coupon_id: 0 })
    db.mallOrders.splice(db.mallOrders.indexOf(order) + 1 + place, 0, part)
    return part
  })
  const goods = goodsOf(sellers[0])
  const sums = { ...goodsSums({ goods }), ...left }
  Object.assign(order, sums, { goods, store_id: sellers[0], pay_price: priceOf(sums) })
  return [order, ...parts]
}
