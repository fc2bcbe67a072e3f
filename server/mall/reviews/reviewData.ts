import { day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import type { Random } from '../../core/random'
import type { StoredGoods } from '../goods/goodsData'

export interface StoredReview {
  id: number
  uid: number
  product_id: number
  /** The order and its line; 0 for reviews from before. */
  order: number
  cart_id: number
  suk: string
  comment: string
  pics: string[]
  /** Of the goods, the service and the delivery, from 1 to 5. */
  product_score: number
  service_score: number
  delivery_score: number
  views_num: number
  add_time: number
  /** Who likes it, by `uid`; `likes` counts those from before. */
  liked: number[]
  likes: number
}

interface StoredReply {
  id: number
  review_id: number
  uid: number
  content: string
  add_time: number
  liked: number[]
}

declare module '../../core/db' {
  interface Db {
    goodsReviews: StoredReview[]
    reviewReplies: StoredReply[]
  }
}

const comments: [score: number, text: string][] = [
  [5, '戴一天不压头，旋钮好调，班组都换了这款'],
  [5, '质量扎实，和描述一样，工地上用了半个月没毛病'],
  [5, '发货快，第二天就到项目部了，包装也结实'],
  [5, '量大给了优惠，发票开得也快，下次还来'],
  [4, '东西不错，就是快递没送上楼，自己去取的'],
  [4, '性价比高，细节可以再做好一点'],
  [5, '老师傅说比之前买的好用，又补了一批'],
  [3, '能用，和图片比颜色浅一些'],
  [5, '客服讲得明白，型号一次选对'],
  [2, '到货有两件磕碰，联系后给换了，耽误半天'],
]

/** Only some goods have a say of their own comments: helmets are worn, cement is not. */
const fits = (text: string, { store_name }: StoredGoods) => !text.startsWith('戴') || store_name.includes('安全帽')

function addReview(db: Db, random: Random, goods: StoredGoods, uid: number) {
  const isPraised = random.chance(0.8)
  const [score, comment] = random.pick(comments.filter(([each, text]) => fits(text, goods) && (each > 3 || !isPraised)))
  db.goodsReviews.push({
    id: 8001 + db.goodsReviews.length,
    uid,
    product_id: goods.id,
    order: 0,
    cart_id: 0,
    suk: random.pick(goods.specs).suk,
    comment,
    pics: random.chance(0.35) ? [`${goods.image}?view=site`, `${goods.image}?view=close`].slice(0, random.int(1, 2)) : [],
    product_score: score,
    service_score: random.int(4, 5),
    delivery_score: random.int(3, 5),
    views_num: random.int(5, 600),
    add_time: unixNow() - random.int(1, 200) * day,
    liked: [],
    likes: random.int(0, 30),
  })
}

seed('goodsReviews', [], (db, random) => {
  const buyers = db.buyers.filter(({ uid }) => !db.members.find(({ member_id }) => member_id === uid)?.part).map(({ uid }) => uid)
  for (const goods of db.goods) {
    const count = goods.id === db.goods[0]!.id ? 46 : random.pick([0, 2, 3, 5, 8, 12])
    for (const uid of random.some(buyers, count)) addReview(db, random, goods, uid)
  }
  db.goodsReviews.sort((one, other) => other.add_time - one.add_time)
})

const replies = ['请问送到工地要几天？', '我们也在用，确实耐用', '这个开专票要加钱吗？', '谢谢分享，准备给班组买一批']

seed('reviewReplies', [], (db, random) => {
  for (const { id, uid } of db.goodsReviews.filter((_, place) => place % 6 === 0)) {
    for (const content of random.some(replies, random.int(1, 3))) {
      const other = random.pick(db.goodsReviews).uid
      db.reviewReplies.push({
        id: 9001 + db.reviewReplies.length,
        review_id: id,
        uid: other === uid ? uid + 1 : other,
        content,
        add_time: unixNow() - random.int(1, 90) * 3600,
        liked: [],
      })
    }
  }
})
