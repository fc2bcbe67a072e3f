import { day, dayOf, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { goodsById, type StoredGoods } from '../goods/goodsData'
import { services } from '../goods/services'
import { sumOf } from '../money'
import { ordersNow, writeOffOrder } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
import '../orders/orderSeeds'

/** A use of a card: of one of its benefits, unless it has but one code. */
interface CardUse {
  order_id: number
  /** The benefit's goods; 0 for the card itself. */
  product_id: number
  times: number
  time: number
}

declare module '../../core/db' {
  interface Db {
    cardUses: CardUse[]
    /** Cards that their owners have taken out of the bag, by the order's id. */
    droppedCards: Set<number>
  }
}

/** One has been used up, so that the bag shows that, too. */
seed('cardUses', [], (db) => {
  const [first, second] = db.mallOrders.filter(isCard)
  for (const order of [first, second]) {
    const goods = order && cardGoods(db, order)
    if (!goods) continue
    const times = order === first ? goods.card!.write_times * order.goods[0]!.cart_num : 2
    const [benefit] = benefitsOf(db, order)
    db.cardUses.push({ order_id: order.id, product_id: benefit?.goods.id ?? 0, times, time: unixNow() - 3 * day })
    if (order === first) writeOffOrder(order)
  }
})
seed('droppedCards', new Set())

export const isCard = ({ product_type, paid, status }: MallOrder) => [4, 5].includes(product_type) && paid === 1 && status >= 0

export const cardGoods = (db: Db, { goods }: MallOrder) => goodsById(db, goods[0]!.product_id)

/** Each paid order for a card is one card; several of them are one with more uses. */
export const cardOrders = (db: Db, uid: number) =>
  ordersNow(db).filter((order) => order.uid === uid && isCard(order) && !db.droppedCards.has(order.id))

export interface Benefit {
  goods: StoredGoods
  times: number
  left: number
}

const usedOf = (db: Db, { id }: MallOrder, product_id?: number) =>
  sumOf(
    db.cardUses.filter((use) => use.order_id === id && (product_id === undefined || use.product_id === product_id)),
    ({ times }) => times,
  )

export function benefitsOf(db: Db, order: MallOrder): Benefit[] {
  const { cart_num } = order.goods[0]!
  return (cardGoods(db, order)?.card?.benefits ?? []).map(({ place, times }) => {
    const goods = db.goods.find(({ store_name }) => store_name === services[place]!.name)!
    const all = times * cart_num
    return { goods, times: all, left: all - usedOf(db, order, goods.id) }
  })
}

export function countsOf(db: Db, order: MallOrder) {
  const { write_times, days } = cardGoods(db, order)!.card!
  const times = write_times * order.goods[0]!.cart_num
  const end = order.pay_time + days * day
  return { times, left: times - usedOf(db, order), end, endText: dayOf(end), isExpired: end < unixNow() }
}

interface Use {
  /** Of a benefit; 0 for the card itself. */
  product_id: number
  times: number
}

/** At the store, by code: all of these uses, or none. The last one ends the order. */
export function useCard(db: Db, order: MallOrder, uses: Use[]) {
  const { left, isExpired } = countsOf(db, order)
  if (isExpired) fail(400, '卡项已过期')
  const benefits = benefitsOf(db, order)
  const leftOf = (product_id: number) =>
    (product_id ? benefits.find(({ goods }) => goods.id === product_id)?.left : left) ?? fail(400, '卡项中没有该服务')
  const isTwice = new Set(uses.map(({ product_id }) => product_id)).size < uses.length
  const isTooMany = uses.some(({ product_id, times }) => !Number.isInteger(times) || times < 1 || times > leftOf(product_id))
  const all = sumOf(uses, ({ times }) => times)
  if (!uses.length || isTwice || isTooMany || all > left) fail(400, '核销次数超出剩余次数')
  db.cardUses.push(...uses.map((use) => ({ ...use, order_id: order.id, time: unixNow() })))
  if (left === all) writeOffOrder(order)
}
