import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { memberByPart } from '../../members/memberData'
import { activityById, isRunning, type StoredActivity } from '../activities/activityData'
import { checkBargain } from '../activities/bargainData'
import { buyerOf } from '../buyers/buyerData'
import { goodsById, type StoredGoods, type StoredSpec } from '../goods/goodsData'

interface StoredCartLine {
  id: number
  uid: number
  product_id: number
  /** The spec. */
  unique: string
  cart_num: number
  /** 1: made for one order alone, and in no cart. */
  is_new: 0 | 1
  activity_id: number
}

declare module '../../core/db' {
  interface Db {
    cartLines: StoredCartLine[]
    /** No id comes twice: an old page must not order what came later. */
    lastCartLine: number
  }
}

seed('lastCartLine', 7100)

export function addCartLine(db: Db, fields: Omit<StoredCartLine, 'id'>) {
  const line = { id: ++db.lastCartLine, ...fields }
  db.cartLines.push(line)
  return line
}

seed('cartLines', [], (db) => {
  const { member_id: uid } = memberByPart(db, 'worker')
  const ordinary = db.goods.filter(({ product_type, is_presale_product }) => product_type === 0 && !is_presale_product)
  const onSale = ordinary.filter(({ is_show, specs }) => is_show && specs[0].stock > 0)
  const ofStore = (store_id: number) => onSale.filter((goods) => goods.store_id === store_id)
  const chosen: [StoredGoods, number][] = [
    [ofStore(1)[0]!, 2],
    [ofStore(1)[9]!, 1],
    [ofStore(2)[0]!, 20],
    [ordinary.find(({ is_show }) => !is_show)!, 1],
  ]
  for (const [{ id, specs }, cart_num] of chosen) {
    db.cartLines.push({ id: 7001 + db.cartLines.length, uid, product_id: id, unique: specs[0].unique, cart_num, is_new: 0, activity_id: 0 })
  }
})

/** A line of a cart with what it stands for, at today's price. */
export interface PricedLine {
  cart: StoredCartLine
  goods: StoredGoods
  spec: StoredSpec
  activity?: StoredActivity
  price: number
  /** What a piece costs this buyer. */
  truePrice: number
  /** In points, for a piece. */
  integral: number
}

export function priceLine(db: Db, cart: StoredCartLine): PricedLine {
  const goods = goodsById(db, cart.product_id)!
  const spec = goods.specs.find(({ unique }) => unique === cart.unique) ?? goods.specs[0]
  const activity = activityById(db, cart.activity_id)
  if (activity) return { cart, goods, spec, activity, price: activity.price, truePrice: activity.price, integral: activity.integral }
  const truePrice = buyerOf(db, cart.uid).is_money_level && spec.vip_price ? spec.vip_price : spec.price
  return { cart, goods, spec, price: spec.price, truePrice, integral: 0 }
}

/** How many pieces can be had. */
export const leftOf = ({ goods, spec, activity }: Pick<PricedLine, 'goods' | 'spec' | 'activity'>) =>
  goods.is_show ? Math.min(spec.stock, activity?.stock ?? Infinity) : 0

/** Refuses what can't be sold, in this number. */
export function checkLine(db: Db, line: PricedLine, count = line.cart.cart_num) {
  const { goods, activity } = line
  if (!goods.is_show) fail(400, '商品已下架')
  if (activity && !isRunning(activity)) fail(400, '活动已结束')
  if (activity?.num && count > activity.num) fail(400, `每人限购${activity.num}件`)
  if (count > leftOf(line)) fail(400, '库存不足')
  if (activity?.type === 2) checkBargain(db, activity, line.cart.uid)
}
