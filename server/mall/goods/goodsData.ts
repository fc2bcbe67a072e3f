import type { DeliveryMode, GoodsSpec } from '../../../src/mall/endpoints/goods'
import { day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import type { Random } from '../../core/random'
import type { Some } from '../../core/rows'
import { sumOf } from '../money'
import { colouredPicture, type Department, departments, type Shelf } from './catalogue'
import { categoryNamed, withAbove } from './categories'
import { services } from './services'

export interface StoredSpec extends GoodsSpec {
  /** The chosen values, joined by commas; "" for goods without specs. */
  suk: string
  price: number
  /** 0: nothing off for members. */
  vip_price: number
}

export interface StoredGoods {
  id: number
  /** The store that sells it; 0 the mall itself. */
  store_id: number
  /** With all that are above them. */
  cate_ids: number[]
  /** The store's own, in the same way; see `shopCategories`. */
  store_cate_ids: number[]
  brand_name: string
  store_name: string
  unit_name: string
  image: string
  slider_image: string[]
  /** 0 goods, 1 codes, 4 a card, 5 a card of benefits, 6 a service. */
  product_type: number
  /** 1 at the store, 3 at the buyer's. */
  reservation_type: number
  deliveryType: DeliveryMode[]
  attrs: { name: string; values: string[] }[]
  /** Price and stock are those of the specs. */
  specs: Some<StoredSpec>
  params: { name: string; value: string }[]
  label_ids: number[]
  sales: number
  /** Stars from reviews, 0 to 5. */
  star: number
  collects: number
  /** 0: taken off the shelf. */
  is_show: 0 | 1
  is_presale_product: boolean
  add_time: number
  card?: { write_times: number; days: number; benefits: { place: number; times: number }[] }
}

declare module '../../core/db' {
  interface Db {
    goods: StoredGoods[]
  }
}

export const goodsById = (db: Db, id: unknown) => db.goods.find((item) => item.id === Number(id))

/** In an order in which no two neighbours are alike; the same one every time. */
export const mixed = (goods: StoredGoods[]) => [...goods].sort((one, other) => ((one.id * 7919) % 311) - ((other.id * 7919) % 311))

export const stockOf = ({ specs }: StoredGoods) => sumOf(specs, ({ stock }) => stock)

/** Its seller is warned from here on. */
const fewPieces = 20
export const isLow = (goods: StoredGoods) => stockOf(goods) > 0 && goods.specs.some(({ stock }) => stock <= fewPieces)

/** Lists show the cheapest. */
export const cheapest = ({ specs }: StoredGoods) => specs.reduce((best, spec) => (spec.price < best.price ? spec : best))

const combinations = (lists: string[][]): string[][] =>
  lists.reduce<string[][]>((found, values) => found.flatMap((line) => values.map((value) => [...line, value])), [[]])

/** Ten litres cost less than twice five. */
const sizeFactor = (first: string, value: string) => (parseFloat(value) / parseFloat(first)) ** 0.9

/** As price tags have them: tenths below a hundred, whole yuan above. */
const shelfPrice = (price: number) => (price < 100 ? Math.round(price * 10) / 10 : Math.round(price))

function specsOf(id: number, image: string, price: number, attrs: Shelf['attrs'], random: Random, hasVipPrice: boolean) {
  const specs = combinations(attrs.map(({ values }) => values)).map((values, index): StoredSpec => {
    const factor = attrs.reduce(
      (product, { isSize, values: [first = ''] }, place) => (isSize ? product * sizeFactor(first, values[place] ?? first) : product),
      1,
    )
    const own = shelfPrice(price * factor)
    return {
      unique: `g${id}s${index + 1}`,
      suk: values.join(','),
      image: pictureFor(image, values),
      price: own,
      vip_price: hasVipPrice ? shelfPrice(own * 0.9) : 0,
      stock: random.chance(0.06) ? 0 : random.int(12, 900),
    }
  })
  return specs as Some<StoredSpec>
}

const paints: Record<string, string> = {
  黄色: 'yellow',
  哑光白: 'white',
  红色: 'red',
  蓝色: 'blue',
  白色: 'white',
  橙色: 'orange',
  荧光绿: 'green',
  浅绿: 'green',
  米黄: 'yellow',
  铁红: 'red',
  中灰: 'grey',
}

/** Goods in the colour that was chosen. */
function pictureFor(image: string, values: string[]) {
  const paint = values.map((value) => paints[value]).find(Boolean)
  return paint ? image.replace(/(\/\w+)(-\w+)?\.svg/, `$1-${paint}.svg`) : image
}

const views = (image: string) => [image, ...['close', 'site', 'size', 'pack'].map((view) => `${image}?view=${view}`)]

const standards: Record<string, string> = {
  安全防护: 'GB 2811-2019',
  钢材: 'GB/T 1499.2-2018',
  水泥砂浆: 'GB 175-2023',
  电工电料: 'GB/T 5023.3',
}

function addGoods(
  db: Db,
  random: Random,
  goods: Pick<StoredGoods, 'store_id' | 'store_name' | 'unit_name' | 'deliveryType'> & Partial<StoredGoods>,
  { picture, price, attrs, sort }: { picture: string; price: number; attrs: Shelf['attrs']; sort: string },
) {
  const id = 1001 + db.goods.length
  const image = `/images/goods/${colouredPicture(picture, id)}.svg`
  db.goods.push({
    id,
    cate_ids: withAbove(categoryNamed(sort)),
    store_cate_ids: [],
    brand_name: '',
    image,
    slider_image: views(image),
    product_type: 0,
    reservation_type: 0,
    attrs: attrs.map(({ name, values }) => ({ name, values })),
    specs: specsOf(id, image, price, attrs, random, random.chance(0.6)),
    params: [],
    label_ids: [],
    sales: random.int(20, 5200),
    star: random.int(42, 50) / 10,
    collects: random.int(3, 900),
    is_show: 1,
    is_presale_product: false,
    add_time: unixNow() - random.int(5, 500) * day,
    ...goods,
  })
}

/** What is said of goods, by the ids of the labels. */
const labelsFor: Record<string, number[]> = {
  电动工具: [2, 4, 5],
  水泥砂浆: [1, 5, 6],
  钢材: [1, 5],
  模板木方: [1, 6],
  油漆涂料: [3, 4, 5],
  防水保温: [3, 4],
  脚手架: [1, 2],
}

/** Which stores sell what, by the ids of `db.shops`; 0 is the mall itself. */
const sellers: Record<string, number[]> = {
  安全防护: [1, 1, 0],
  手动工具: [1, 0, 4],
  水泥砂浆: [2, 5],
  钢材: [3, 6],
  模板木方: [2, 7],
  脚手架: [3, 8],
  油漆涂料: [0, 9],
  防水保温: [0, 10],
}

function stockShelf(db: Db, random: Random, { name: department, brands }: Department, shelf: Shelf) {
  for (const { name, price } of shelf.sorts) {
    for (const [place, praise] of shelf.praises.entries()) {
      // The dearer brands sell the same for more.
      for (const [rank, brand_name] of random.some(brands, place === 0 ? 2 : 1).entries()) {
        addGoods(
          db,
          random,
          {
            store_id: random.pick(sellers[department] ?? [0]),
            brand_name,
            store_name: `${name} ${praise}`,
            unit_name: shelf.unit,
            deliveryType: random.chance(0.5) ? ['1', '2'] : ['1', '2', '3'],
            params: [
              { name: '品牌', value: brand_name },
              { name: '类型', value: name },
              { name: '执行标准', value: standards[department] ?? '企业标准' },
              { name: '产地', value: random.pick(['山东济南', '山东临沂', '浙江永康', '江苏徐州', '河北唐山']) },
              { name: '质保', value: random.pick(['七天无理由退货', '一年质保', '两年质保']) },
            ],
            label_ids: random.some(labelsFor[department] ?? [1, 4, 5], random.int(0, 2)),
          },
          { picture: shelf.picture, price: price * (1 + 0.12 * rank + 0.08 * place), attrs: shelf.attrs, sort: name },
        )
      }
    }
  }
}

seed('goods', [], (db, random) => {
  for (const department of departments) for (const shelf of department.shelves) stockShelf(db, random, department, shelf)
  for (const { name, sort, picture, unit, price, attr, ...kind } of services) {
    const attrs = attr ? [{ name: attr[0], values: attr[1], isSize: false }] : []
    addGoods(db, random, { store_id: 1, store_name: name, unit_name: unit, ...kind }, { picture, price, attrs, sort })
  }
  const ordinary = db.goods.filter(({ product_type }) => product_type === 0)
  for (const [place, item] of ordinary.entries()) {
    if (item.store_id && place % 3 === 0) item.store_cate_ids = [1, 2]
    if (place % 41 === 17)
      item.specs.forEach((spec) => {
        spec.stock = 0
      })
    if (place % 53 === 29) item.is_show = 0
    if (place % 67 === 31) item.is_presale_product = true
  }
})
