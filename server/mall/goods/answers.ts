import type { Goods, GoodsSpec } from '../../../src/mall/endpoints/goods'
import type { Db } from '../../core/db'
import { activityOf } from '../activities/activityData'
import { moneyText } from '../money'
import { cheapest, type StoredGoods, type StoredSpec, stockOf } from './goodsData'
import { labels, promotionLabel } from './labels'
import { promotionsOf } from './promotions'

/** Goods as all lists have them. */
export function asGoods(db: Db, goods: StoredGoods): Goods {
  const { price, vip_price } = cheapest(goods)
  const own = labels.filter(({ id }) => goods.label_ids.includes(id)).map(({ id: _, ...label }) => label)
  const offers = goods.product_type === 0 ? promotionsOf(goods).map(({ desc }) => promotionLabel(desc)) : []
  return {
    id: goods.id,
    image: goods.image,
    activity_frame: null,
    stock: stockOf(goods),
    brand_name: goods.brand_name,
    store_name: goods.store_name,
    store_label: [...own.slice(0, 2 - offers.length), ...offers],
    price: moneyText(price),
    vip_price: moneyText(vip_price),
    ot_price: moneyText(Math.ceil(price * 1.2)),
    sales: goods.sales,
    unit_name: goods.unit_name,
    is_presale_product: goods.is_presale_product,
    activity: activityOf(db, goods),
    product_type: goods.product_type,
  }
}

export const asSpec = ({ unique, image, price, vip_price, stock }: StoredSpec): GoodsSpec => ({
  unique,
  image,
  price: moneyText(price),
  vip_price: moneyText(vip_price),
  stock,
})
