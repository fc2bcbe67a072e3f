import { type Review, reviews } from '../../../src/mall/endpoints/reviews'
import { clockText, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { levelOf } from '../buyers/buyer'
import { buyerOf } from '../buyers/buyerData'
import { goodsById } from '../goods/goodsData'
import { handleMall } from '../handle'
import { setLike } from '../likes'
import { asOrderGoods } from '../orders/answers'
import { ordersNow, reviewLine } from '../orders/life'
import { rowsOf } from '../paging'
import type { StoredReview } from './reviewData'

/** 3 good, 2 middling, 1 poor. */
const verdict = ({ product_score }: StoredReview) => (product_score >= 4 ? 3 : product_score === 3 ? 2 : 1)

/** What the tabs of the list hold. */
const tabs: Record<string, (review: StoredReview) => boolean> = {
  1: (review) => verdict(review) === 3,
  2: (review) => verdict(review) === 2,
  3: (review) => verdict(review) === 1,
}

const reviewsOf = (db: Db, id: unknown) => db.goodsReviews.filter(({ product_id }) => product_id === Number(id))

const reviewById = (db: Db, id: unknown) => db.goodsReviews.find((review) => review.id === Number(id)) ?? fail(400, '评价不存在')

function authorOf(db: Db, uid: number) {
  const member = db.members.find(({ member_id }) => member_id === uid)
  const { exp, is_money_level } = buyerOf(db, uid)
  return { avatar: member?.member_avatar ?? '', nickname: member?.nickname ?? '匿名用户', is_money_level, level_name: levelOf(exp).name }
}

const likesOf = ({ likes, liked }: StoredReview) => likes + liked.length
const repliesTo = (db: Db, { id }: StoredReview) => db.reviewReplies.filter(({ review_id }) => review_id === id)

const asReview = (db: Db, review: StoredReview, member: Member | null): Review => ({
  id: review.id,
  ...authorOf(db, review.uid),
  add_time: clockText(review.add_time).slice(0, 16),
  star: review.product_score,
  suk: review.suk,
  reply_score: verdict(review),
  comment: review.comment,
  pics: review.pics,
  views_num: review.views_num,
  is_praise: review.liked.includes(member?.member_id ?? 0),
  praise: likesOf(review),
  replyComment: { sum: repliesTo(db, review).length },
})

handleMall(reviews.getReplyConfig, ({ query, db }) => {
  const all = reviewsOf(db, query.id)
  const [good_count = 0, in_count = 0, poor_count = 0] = [3, 2, 1].map((each) => all.filter((review) => verdict(review) === each).length)
  return {
    sum_count: all.length,
    good_count,
    in_count,
    poor_count,
    reply_chance: all.length ? Math.round((good_count / all.length) * 100) : 100,
  }
})

handleMall(reviews.getReplyList, ({ query, member, db }) =>
  rowsOf(reviewsOf(db, query.id).filter(tabs[String(query.type)] ?? (() => true)), query).map((review) => asReview(db, review, member)),
)

handleMall(reviews.getReplyInfo, ({ query, member, db }) => {
  const review = reviewById(db, query.id)
  review.views_num++
  const { id, image, store_name, is_presale_product } = goodsById(db, review.product_id)!
  const { is_money_level, level_name, star, is_praise, replyComment, ...reply } = asReview(db, review, member)
  return {
    product: { id, image, store_name, is_presale_product },
    reply: { ...reply, comment_sum: replyComment!.sum },
    user: { is_money_level, level_name },
    star,
    is_praise,
  }
})

handleMall(reviews.getReplyComment, ({ query, member, db }) =>
  rowsOf(repliesTo(db, reviewById(db, query.id)), query).map(({ id, uid, content, add_time, liked }) => ({
    id,
    uid,
    user: authorOf(db, uid),
    create_time: clockText(add_time).slice(0, 16),
    content,
    is_praise: liked.includes(member?.member_id ?? 0),
    praise: liked.length,
  })),
)

handleMall(reviews.replyComment, ({ query, member, db }) => {
  const content = query.content?.trim() || fail(400, '请输入回复内容')
  const { id: review_id } = reviewById(db, query.id)
  db.reviewReplies.unshift({
    id: nextId(db.reviewReplies, 9001),
    review_id,
    uid: member.member_id,
    content,
    add_time: unixNow(),
    liked: [],
  })
  return done(null, '回复成功')
})

const replyById = (db: Db, id: unknown) => db.reviewReplies.find((reply) => reply.id === Number(id)) ?? fail(400, '回复不存在')

handleMall(reviews.getReplyPraise, ({ query, member, db }) => setLike(reviewById(db, query.id), member, true))
handleMall(reviews.getUnReplyPraise, ({ query, member, db }) => setLike(reviewById(db, query.id), member, false))
handleMall(reviews.postReplyPraise, ({ query, member, db }) => setLike(replyById(db, query.id), member, true))
handleMall(reviews.postUnReplyPraise, ({ query, member, db }) => setLike(replyById(db, query.id), member, false))

/** The bought goods, by the order's id or number and their own key in it. */
function boughtLine(db: Db, { member_id }: Member, { unique, uni }: { unique: unknown; uni: unknown }) {
  const order = ordersNow(db).find(({ uid, id, order_id }) => uid === member_id && [String(id), order_id].includes(String(uni)))
  const line = order?.goods.find(({ cart_id }) => cart_id === Number(unique))
  return order && line ? { order, line } : fail(400, '订单不存在')
}

handleMall(reviews.getReplyProduct, ({ query, member, db }) => {
  const { order, line } = boughtLine(db, member, query)
  const reply = db.goodsReviews.find((review) => review.order === order.id && review.cart_id === line.cart_id)
  const productInfo = asOrderGoods(line).productInfo!
  return { productInfo: { ...productInfo, price: productInfo.price! }, reply: reply ? asReview(db, reply, member) : null }
})

const score = (given: unknown) => Math.min(Math.max(Math.round(Number(given)) || 5, 1), 5)

handleMall(reviews.postReply, ({ query, member, db }) => {
  const { order, line } = boughtLine(db, member, query)
  const comment = query.comment?.trim() || fail(400, '请填写你对宝贝的心得')
  reviewLine(order, line.cart_id)
  db.goodsReviews.unshift({
    id: nextId(db.goodsReviews, 8001),
    uid: member.member_id,
    product_id: line.product_id,
    order: order.id,
    cart_id: line.cart_id,
    suk: line.suk,
    comment,
    pics: query.pics ?? [],
    product_score: score(query.product_score),
    service_score: score(query.service_score),
    delivery_score: score(query.delivery_score),
    views_num: 0,
    add_time: unixNow(),
    liked: [],
    likes: 0,
  })
  return done({ order_id: order.order_id, lottery: order.pay_type !== 'offline' }, '评价成功')
})
