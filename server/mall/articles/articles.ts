import { type Article, articles } from '../../../src/mall/endpoints/articles'
import { day, dayOf, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { asGoods } from '../goods/answers'
import { onShelf } from '../goods/search'
import { handleMall } from '../handle'
import { setLike } from '../likes'
import { rowsOf } from '../paging'

const kinds = ['选购指南', '安全知识', '施工技巧', '商城公告']

/** The goods that an article is about are found by the last words. */
const subjects: [title: string, kind: number, goods: string][] = [
  ['夏季高温施工，反光衣怎么选', 1, '反光背心'],
  ['安全帽的颜色有讲究，别戴错了', 2, 'ABS安全帽'],
  ['无刷电钻和有刷电钻，差在哪里', 1, '锂电冲击钻'],
  ['高处作业前，安全带检查这五处', 2, '五点式安全带'],
  ['瓷砖空鼓的三个原因和补救办法', 3, '瓷砖粘结剂'],
  ['水泥标号看不懂？一张表说清', 1, '普通硅酸盐水泥'],
  ['工地临时用电，配电箱要这样接', 2, '工地配电箱'],
  ['屋面防水施工，卷材搭接留多宽', 3, 'SBS防水卷材'],
  ['钢材、水泥济南市区当日送达', 4, 'HRB400螺纹钢'],
  ['刷墙不留痕，滚筒要这样用', 3, '滚筒刷套装'],
  ['劳保鞋穿多久该换', 1, '钢包头劳保鞋'],
  ['春节期间发货安排', 4, ''],
]

interface StoredArticle {
  id: number
  title: string
  cid: number
  goods: string
  time: number
  visit: number
  likes: number
  liked: number[]
}

declare module '../../core/db' {
  interface Db {
    mallArticles: StoredArticle[]
  }
}

seed('mallArticles', [], (db, random) => {
  for (const [place, [title, cid, goods]] of subjects.entries()) {
    db.mallArticles.push({
      id: place + 1,
      title,
      cid,
      goods,
      time: unixNow() - place * 4 * day,
      visit: random.int(200, 6000),
      likes: random.int(5, 300),
      liked: [],
    })
  }
})

const goodsOf = (db: Db, { goods }: StoredArticle) =>
  goods ? onShelf(db).find(({ store_name }) => store_name.startsWith(goods)) : undefined

const asArticle = (db: Db, article: StoredArticle): Article => ({
  id: article.id,
  title: article.title,
  image_input: [`${goodsOf(db, article)?.image ?? '/images/mall/safety.svg'}?view=site`],
  add_time: dayOf(article.time),
  visit: article.visit,
  likes: article.likes + article.liked.length,
})

handleMall(articles.getArticleCategory, () => kinds.map((title, place) => ({ id: place + 1, title })))

handleMall(articles.getArticleBanner, ({ db }) => db.mallArticles.slice(0, 3).map((article) => asArticle(db, article)))

handleMall(articles.getArticleList, ({ query, db }) =>
  rowsOf(
    db.mallArticles.filter(({ cid }) => !Number(query.cid) || cid === Number(query.cid)),
    query,
  ).map((article) => asArticle(db, article)),
)

const byId = (db: Db, id: unknown) => db.mallArticles.find((article) => article.id === Number(id)) ?? fail(400, '文章不存在')

handleMall(articles.getArticleDetail, ({ query, member, db }) => {
  const article = byId(db, query.id)
  article.visit++
  const {
    title,
    add_time,
    visit,
    likes,
    image_input: [image],
  } = asArticle(db, article)
  const goods = goodsOf(db, article)
  return {
    title,
    add_time,
    visit,
    likes,
    catename: kinds[article.cid - 1] ?? '',
    is_like: article.liked.includes(member?.member_id ?? 0),
    content: `<p>${title}？不少师傅在后台留言，我们请教了干了二十年的老班长，把要点整理在这里。</p><p><img src="${image}" alt=""></p>
<h3>先看标准</h3><p>买之前看清执行标准和合格证，没有的不要用在工地上。</p>
<h3>再看用法</h3><p>按说明使用，开工前检查一遍，有裂纹、松动、老化的及时更换。</p>
<h3>最后看保养</h3><p>用完擦净、晾干、分类存放，能多用大半年。</p>`,
    store_info: goods ? { id: goods.id, image: goods.image, store_name: goods.store_name, price: asGoods(db, goods).price } : null,
  }
})

handleMall(articles.articleLike, ({ query, member, db }) => setLike(byId(db, query.id), member, query.status))
