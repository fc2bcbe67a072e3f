import { type Coupon, goods } from '../../../src/mall/endpoints/goods'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { cheapest, goodsById, mixed } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { rowsOf } from '../paging'
import { clerkOf, isMallAdmin } from '../shops/shopData'
import { newcomerPoints } from './buyerData'
import { type HeldCoupon, holdCoupon, type StoredCoupon, takesCoupon } from './couponData'

const has = (db: Db, member: Member | null, { id }: StoredCoupon) =>
  db.heldCoupons.some(({ uid, coupon_id }) => uid === member?.member_id && coupon_id === id)

const asCoupon = ({ id, coupon_title, coupon_type, coupon_price, use_min_price, type }: StoredCoupon): Coupon => ({
  id,
  coupon_title,
  coupon_type,
  coupon_price,
  use_min_price,
  type,
})

/** One of the buyer's own, by whose id an order takes it. */
export const asHeldCoupon = ({ id }: HeldCoupon, coupon: StoredCoupon): Coupon => ({ ...asCoupon(coupon), id })

handleMall(goods.getCouponList, ({ query, member, db }) => {
  const item = goodsById(db, query.product_id)
  const offered = db.coupons.filter((coupon) => !coupon.is_newcomer && coupon.left > 0 && (!item || takesCoupon(item, coupon)))
  return rowsOf(offered, query).map((coupon) => ({ ...asCoupon(coupon), is_use: has(db, member, coupon) }))
})

handleMall(goods.setCouponReceive, ({ query, member, db }) => {
  const coupon = db.coupons.find(({ id }) => id === Number(query.id)) ?? fail(400, '优惠券不存在')
  if (has(db, member, coupon)) fail(400, '您已领取过该优惠券')
  if (!coupon.left) fail(400, '优惠券已领完')
  if (coupon.is_newcomer && !isNewcomer(db, member)) fail(400, '仅限新用户领取')
  coupon.left--
  holdCoupon(db, member.member_id, coupon.id)
  return done(null, '领取成功')
})

/** Who works for the mall is none. */
const isNewcomer = (db: Db, member: Member | null) =>
  !member || !(db.mallOrders.some(({ uid, paid }) => paid && uid === member.member_id) || clerkOf(db, member) || isMallAdmin(db, member))

/** Nothing for those who have bought here. */
handleMall(goods.getNewcomerGifts, ({ member, db }) => {
  const coupons = db.coupons.filter((coupon) => coupon.is_newcomer && !has(db, member, coupon))
  if (!isNewcomer(db, member)) return null
  const cheap = mixed(db.goods)
    .filter((item) => item.is_show && item.product_type === 0 && cheapest(item).price < 20)
    .slice(0, 8)
  return {
    couponList: coupons.map(asCoupon),
    productList: cheap.map((item) => ({
      id: item.id,
      image: item.image,
      price: moneyText(cheapest(item).price),
      store_name: item.store_name,
    })),
    newcomer_integral: newcomerPoints,
    totalPrice: moneyText(
      sumOf(
        coupons.filter(({ coupon_type }) => coupon_type === 1),
        ({ coupon_price }) => coupon_price,
      ),
    ),
  }
})
