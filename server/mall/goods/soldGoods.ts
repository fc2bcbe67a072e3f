import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { SoldCategory, SoldGoods, SoldSpec, SpecsChange } from '../../../src/mall/endpoints/soldGoods'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Some } from '../../core/rows'
import { moneyText, toCents } from '../money'
import { rowsOf } from '../paging'
import { handleWork } from '../shops/staff'
import { asGoods } from './answers'
import { categories } from './categories'
import { isLow, type StoredGoods, type StoredSpec, stockOf } from './goodsData'
import { labels } from './labels'

/** What stores sort their goods by, beside the mall's categories. */
const shopCategories: SoldCategory[] = [
  {
    id: 1,
    cate_name: '本店热卖',
    children: [
      { id: 2, cate_name: '工地常备' },
      { id: 3, cate_name: '新品上架' },
    ],
  },
  {
    id: 4,
    cate_name: '企业采购',
    children: [
      { id: 5, cate_name: '批量优惠' },
      { id: 6, cate_name: '可开专票' },
    ],
  },
]

const mostAtOnce = 100

/** Those of one store, or of all. */
const soldGoods = (db: Db, store_id?: number) => db.goods.filter((goods) => store_id === undefined || goods.store_id === store_id)

function chosenGoods(db: Db, ids: number | string | (number | string)[], store_id?: number) {
  const wanted = new Set([ids].flat().map(Number))
  if (wanted.size > mostAtOnce) fail(400, `每次最多只提交${mostAtOnce}条数据`)
  const found = soldGoods(db, store_id).filter(({ id }) => wanted.has(id))
  return found.length && found.length === wanted.size ? (found as Some<StoredGoods>) : fail(400, '商品不存在')
}

const states: Record<string, (goods: StoredGoods) => boolean> = {
  1: ({ is_show }) => Boolean(is_show),
  2: ({ is_show }) => !is_show,
  4: (goods) => Boolean(goods.is_show) && !stockOf(goods),
  5: (goods) => Boolean(goods.is_show) && isLow(goods),
}

function asSoldGoods(db: Db, item: StoredGoods): SoldGoods {
  const { id, image, store_name, price, stock, sales, is_presale_product, activity } = asGoods(db, item)
  return {
    id,
    image,
    store_name,
    price,
    stock,
    sales,
    is_presale_product,
    activity,
    is_show: item.is_show,
    spec_type: Number(item.specs.length > 1),
    cate_id: item.cate_ids.join(),
    store_cate_id: item.store_cate_ids.join(),
    store_label_id: item.label_ids.join(),
    relation_id: item.store_id,
  }
}

handleWork(adminWork.adminProductList, storeWork.storeProductList, ({ query, db, store_id }) => {
  const word = String(query.store_name ?? '').trim()
  const found = soldGoods(db, store_id).filter((item) => item.store_name.includes(word) && (states[String(query.type)]?.(item) ?? true))
  return { list: rowsOf(found, query).map((item) => asSoldGoods(db, item)) }
})

handleWork(adminWork.productSetShow, storeWork.storeProductSetShow, ({ query, db, store_id }) => {
  const is_show = Number(query.is_show) ? 1 : 0
  for (const goods of chosenGoods(db, query.id, store_id)) goods.is_show = is_show
  return done(null, is_show ? '上架成功' : '下架成功')
})

handleWork(adminWork.getCategory, storeWork.getStoreCategory, ({ query }) => (Number(query.relation_id) ? shopCategories : categories))

handleWork(adminWork.getProductLabels, storeWork.getStoreProductLabels, () => labels.map(({ id, label_name }) => ({ id, label_name })))

handleWork(adminWork.postBatchProcess, storeWork.storeBatchProcess, ({ query, db, store_id }) => {
  for (const goods of chosenGoods(db, query.ids, store_id)) {
    if (query.type === 2) {
      goods.label_ids = query.data.store_label_id
      continue
    }
    const { cate_id = goods.cate_ids, store_cate_id = goods.store_cate_ids } = query.data
    Object.assign(goods, { cate_ids: cate_id, store_cate_ids: store_cate_id })
  }
  return done(null, '设置成功')
})

const asSoldSpec = ({ unique, suk, image, price, stock }: StoredSpec): SoldSpec => ({ unique, suk, image, price: moneyText(price), stock })

handleWork(adminWork.getProductSpecs, storeWork.getStoreProductSpecs, ({ query, db, store_id }) =>
  chosenGoods(db, query.id, store_id)[0].specs.map(asSoldSpec),
)

function changeSpec(spec: StoredSpec, { price = spec.price, stock = spec.stock }: SpecsChange['specs'][number]) {
  if (!(Number(price) > 0)) fail(400, '请输入正确的价格')
  if (!Number.isInteger(Number(stock)) || Number(stock) < 0) fail(400, '请输入正确的库存')
  spec.price = toCents(Number(price))
  spec.stock = Number(stock)
  if (spec.vip_price > spec.price) spec.vip_price = 0
}

handleWork(adminWork.setProductSpecs, storeWork.setStoreProductSpecs, ({ query, db, store_id }) => {
  const [goods] = chosenGoods(db, query.id, store_id)
  for (const change of query.specs)
    changeSpec(goods.specs.find(({ unique }) => unique === change.unique) ?? fail(400, '规格不存在'), change)
  return done(null, '保存成功')
})
