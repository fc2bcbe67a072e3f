import { day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { memberByPart } from '../../members/memberData'
import { categoryNamed } from '../goods/categories'
import type { StoredGoods } from '../goods/goodsData'

/** A coupon that buyers can take. */
export interface StoredCoupon {
  id: number
  coupon_title: string
  /** 1 takes money off; 2 is a discount, 85 for 15 percent off. */
  coupon_type: 1 | 2
  coupon_price: number
  use_min_price: number
  /** 0 for all goods, 1 a category, 2 certain goods, 3 a brand. */
  type: 0 | 1 | 2 | 3
  /** What `type` says: category ids, goods ids or brands. */
  scope: (number | string)[]
  left: number
  /** One of the gifts for newcomers, which no list offers. */
  is_newcomer: boolean
}

/** A coupon that somebody has. */
export interface HeldCoupon {
  id: number
  coupon_id: number
  uid: number
  end_time: number
  /** The order that it was used for; 0 not yet. */
  order_id: number
}

declare module '../../core/db' {
  interface Db {
    coupons: StoredCoupon[]
    heldCoupons: HeldCoupon[]
  }
}

seed('coupons', [], (db) => {
  const coupon = (fields: Partial<StoredCoupon> & Pick<StoredCoupon, 'coupon_title' | 'coupon_price' | 'use_min_price'>) =>
    db.coupons.push({ id: 21 + db.coupons.length, coupon_type: 1, type: 0, scope: [], left: 500, is_newcomer: false, ...fields })

  coupon({ coupon_title: '全场通用券', coupon_price: 10, use_min_price: 80 })
  coupon({ coupon_title: '大额工程券', coupon_price: 120, use_min_price: 1500 })
  coupon({ coupon_title: '安全防护品类券', coupon_price: 20, use_min_price: 150, type: 1, scope: [categoryNamed('安全防护').id] })
  coupon({
    coupon_title: '电动工具九折券',
    coupon_type: 2,
    coupon_price: 90,
    use_min_price: 300,
    type: 1,
    scope: [categoryNamed('电动工具').id],
  })
  coupon({ coupon_title: '匠安品牌券', coupon_price: 8, use_min_price: 50, type: 3, scope: ['匠安'] })
  coupon({
    coupon_title: '冲击钻专享券',
    coupon_price: 30,
    use_min_price: 0,
    type: 2,
    scope: db.goods.filter(({ store_name }) => store_name.startsWith('锂电冲击钻')).map(({ id }) => id),
  })
  coupon({ coupon_title: '新人见面礼', coupon_price: 15, use_min_price: 0, is_newcomer: true })
  coupon({ coupon_title: '新人满减券', coupon_price: 30, use_min_price: 199, is_newcomer: true })
  coupon({ coupon_title: '新人折扣券', coupon_type: 2, coupon_price: 85, use_min_price: 100, is_newcomer: true })
})

seed('heldCoupons', [], (db) => {
  for (const [part, ids] of [
    ['worker', [21, 23, 25]],
    ['employer', [21, 22, 24]],
  ] as const) {
    for (const coupon_id of ids) holdCoupon(db, memberByPart(db, part).member_id, coupon_id)
  }
})

export function holdCoupon(db: Db, uid: number, coupon_id: number) {
  const held = { id: 901 + db.heldCoupons.length, coupon_id, uid, end_time: unixNow() + 30 * day, order_id: 0 }
  db.heldCoupons.push(held)
  return held
}

export function takesCoupon({ id, cate_ids, brand_name }: StoredGoods, { type, scope }: StoredCoupon) {
  if (type === 1) return scope.some((category) => cate_ids.includes(Number(category)))
  return type === 0 || scope.includes(type === 2 ? id : brand_name)
}
