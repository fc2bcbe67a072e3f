import { type Category, goods, type GoodsQuery } from '../../../src/mall/endpoints/goods'
import type { Db } from '../../core/db'
import { idList } from '../../core/fields'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import { asGoods } from './answers'
import { categories, categoryById } from './categories'
import { departments } from './catalogue'
import { cheapest, mixed, type StoredGoods } from './goodsData'
import { labels } from './labels'
import { promotions, promotionsOf } from './promotions'

const brands = [...new Set(departments.flatMap((department) => department.brands))].map((brand_name, index) => ({
  id: index + 1,
  brand_name,
}))

export const onShelf = (db: Db) => db.goods.filter(({ is_show }) => is_show)

const textOf = ({ brand_name, store_name, cate_ids }: StoredGoods) =>
  [brand_name, store_name, ...cate_ids.map((id) => categoryById(id)?.cate_name)].join(' ').toLowerCase()

function fits(query: GoodsQuery) {
  const words = String(query.keyword ?? '')
    .toLowerCase()
    .split(/\s+/)
    .filter(Boolean)
  const brandNames = idList(query.brand_id).map((id) => brands.find((brand) => brand.id === id)?.brand_name)
  const labelIds = idList(query.store_label_id)
  const promotion = Number(query.promotions_id)
  return (item: StoredGoods) =>
    words.every((word) => textOf(item).includes(word)) &&
    (!Number(query.cate_id) || item.cate_ids.includes(Number(query.cate_id))) &&
    (!Number(query.store_id) || item.store_id === Number(query.store_id)) &&
    (!brandNames.length || brandNames.includes(item.brand_name)) &&
    (!labelIds.length || labelIds.some((id) => item.label_ids.includes(id))) &&
    (!promotion || promotionsOf(item).some(({ id }) => id === promotion))
}

type Order = (one: StoredGoods, other: StoredGoods) => number

const priceOf = (item: StoredGoods) => cheapest(item).price

const orders = {
  sales: (one, other) => other.sales - one.sales,
  price: (one, other) => priceOf(one) - priceOf(other),
  '-price': (one, other) => priceOf(other) - priceOf(one),
} satisfies Record<string, Order>

handleMall(goods.getProducts, ({ query, db }) => {
  const found = onShelf(db).filter(fits(query))
  const order = query.sort && orders[query.sort]
  return rowsOf(order ? found.sort(order) : found, query).map((item) => asGoods(db, item))
})

handleMall(goods.getProductHot, ({ query, db }) => rowsOf(mixed(onShelf(db)), query).map((item) => asGoods(db, item)))

const rankings: Record<number, Order> = {
  1: orders.sales,
  2: (one, other) => other.star - one.star || other.sales - one.sales,
  3: (one, other) => other.collects - one.collects,
}

const ranked = 100

handleMall(goods.rankListApi, ({ query, db }) => {
  const found = onShelf(db)
    .filter(fits({ cate_id: query.selectId }))
    .sort(rankings[Number(query.type)] ?? rankings[1])
    .slice(0, ranked)
  return rowsOf(found, query).map((item) => ({ ...asGoods(db, item), star: item.star }))
})

handleMall(goods.getProductFilters, ({ query, db }) => {
  const found = onShelf(db).filter(fits({ cate_id: query.cate_id }))
  return {
    promotionList: promotions.filter(({ id }) => found.some(fits({ promotions_id: id }))).map(({ id, desc }) => ({ id, desc })),
    brandList: brands.filter(({ brand_name }) => found.some((item) => item.brand_name === brand_name)),
    labelList: labels
      .filter(({ id }) => found.some(({ label_ids }) => label_ids.includes(id)))
      .map(({ id, label_name }) => ({ id, label_name })),
  }
})

/** A store shows only the shelves that it has. */
handleMall(goods.getProductCategory, ({ query, db }) => {
  const store_id = Number(query.store_id)
  if (!store_id) return categories
  const own = onShelf(db).filter((item) => item.store_id === store_id)
  const kept = (list: Category[]): Category[] =>
    list
      .filter(({ id }) => own.some(({ cate_ids }) => cate_ids.includes(id)))
      .map((category) => ({ ...category, children: kept(category.children ?? []) }))
  return kept(categories)
})

handleMall(goods.getHotWords, () => ['冲击钻', '安全帽', '劳保鞋', '水泥', '反光衣', '卷尺', '乳胶漆', '电线'].map((val) => ({ val })))
