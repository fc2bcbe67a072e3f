import { cart, type CartLine } from '../../../src/mall/endpoints/cart'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { goodsById, type StoredGoods } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { sellerName } from '../shops/shopData'
import { addCartLine, checkLine, leftOf, type PricedLine, priceLine } from './cartData'

export const asCartLine = (db: Db, { cart: line, goods, spec, activity, price, truePrice, integral }: PricedLine): CartLine => ({
  id: line.id,
  product_id: goods.id,
  cart_num: line.cart_num,
  truePrice: moneyText(truePrice),
  store_id: goods.store_id,
  shop_name: sellerName(db, goods.store_id),
  productInfo: {
    image: goods.image,
    store_name: goods.store_name,
    ...(integral && { integral }),
    attrInfo: { unique: spec.unique, suk: spec.suk, image: spec.image, price: moneyText(price), stock: leftOf({ goods, spec, activity }) },
  },
})

const inCart = (db: Db, { member_id }: Member) => db.cartLines.filter(({ uid, is_new }) => uid === member_id && !is_new)

const ownLine = (db: Db, member: Member, id: unknown) =>
  inCart(db, member).find((line) => line.id === Number(id)) ?? fail(400, '购物车商品不存在')

function countOf(typed: unknown) {
  const count = Number(typed)
  return Number.isInteger(count) && count > 0 ? count : fail(400, '请输入正确的数量')
}

function specOf({ specs }: StoredGoods, unique: unknown) {
  const spec = specs.find((each) => each.unique === unique) ?? (unique ? undefined : specs.length === 1 && specs[0])
  return spec || fail(400, '请选择有效的商品属性')
}

handleMall(cart.postCartAdd, ({ query, member, db }) => {
  const activityId = Number(query.secKillId || query.bargainId || query.combinationId || query.pointsId) || 0
  const activity = activityId ? (db.mallActivities.find(({ id }) => id === activityId) ?? fail(400, '活动不存在')) : undefined
  const goods = goodsById(db, activity?.product_id ?? query.productId) ?? fail(400, '商品已下架')
  const is_new = Number(query.new) ? 1 : 0
  const isSoldAtOnce = activity || goods.product_type !== 0 || goods.is_presale_product
  if (isSoldAtOnce && !is_new) fail(400, '该商品不支持加入购物车')

  const uid = member.member_id
  const cart_num = countOf(query.cartNum)
  const { unique } = activity && !query.uniqueId ? goods.specs[0] : specOf(goods, query.uniqueId)
  const known = is_new ? undefined : inCart(db, member).find((line) => line.unique === unique)
  const wanted = {
    uid,
    product_id: goods.id,
    unique,
    cart_num: cart_num + (known?.cart_num ?? 0),
    is_new,
    activity_id: activityId,
  } as const
  checkLine(db, priceLine(db, { id: 0, ...wanted }))
  if (!known) return { cartId: addCartLine(db, wanted).id }
  known.cart_num = wanted.cart_num
  return { cartId: known.id }
})

handleMall(cart.getCartCounts, ({ member, db }) => ({ count: inCart(db, member).length }))

handleMall(cart.getCartList, ({ member, db }) => {
  const lines = inCart(db, member)
    .map((line) => priceLine(db, line))
    .reverse()
  return {
    valid: lines.filter(leftOf).map((line) => asCartLine(db, line)),
    invalid: lines.filter((line) => !leftOf(line)).map((line) => asCartLine(db, line)),
  }
})

handleMall(cart.postCartNum, ({ query, member, db }) => {
  const line = ownLine(db, member, query.id)
  const count = countOf(query.cartNum)
  checkLine(db, priceLine(db, line), count)
  line.cart_num = count
  return null
})

handleMall(cart.postCartSpec, ({ query, member, db }) => {
  const line = ownLine(db, member, query.id)
  const { unique } = specOf(goodsById(db, line.product_id)!, query.uniqueId)
  const same = inCart(db, member).find((other) => other !== line && other.unique === unique)
  const cart_num = countOf(query.cartNum) + (same?.cart_num ?? 0)
  checkLine(db, priceLine(db, { ...line, unique, cart_num }))
  Object.assign(line, { unique, cart_num })
  if (same) db.cartLines.splice(db.cartLines.indexOf(same), 1)
  return null
})

handleMall(cart.postCartDel, ({ query, member, db }) => {
  const ids = [query.ids].flat().map(Number)
  db.cartLines = db.cartLines.filter(({ id, uid, is_new }) => uid !== member.member_id || is_new || !ids.includes(id))
  return done(null, '删除成功')
})
