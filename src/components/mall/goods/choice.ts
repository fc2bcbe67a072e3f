import { reactive } from 'vue'
import type { BuyerAddress } from '@/mall/endpoints/addresses'
import type { DeliveryMode, Goods, GoodsDetail } from '@/mall/endpoints/goods'
import type { Shop } from '@/mall/endpoints/shops'
import { firstValues, specOf } from './specs'

/** What the buyer has chosen of goods. The page and its sheet share it. */
export interface Choice {
  goods: GoodsDetail
  /** One of each attribute. */
  values: string[]
  count: number
  /** The most that one buyer gets, in an activity. */
  limit?: number
  delivery: DeliveryMode
  address?: BuyerAddress
  shop?: Pick<Shop, 'id' | 'name' | 'address' | 'detailed_address'>
}

export const newChoice = (goods: GoodsDetail, limit?: number): Choice =>
  reactive({ goods, values: firstValues(goods), count: 1, limit, delivery: goods.deliveryType?.[0] ?? '1' })

/** Services, codes and presale goods are ordered at once, each by itself. */
export const isForCart = ({ product_type, is_presale_product }: Pick<Goods, 'product_type' | 'is_presale_product'>) =>
  !product_type && !is_presale_product

export const waysToBuy = (goods: GoodsDetail): ('cart' | 'order')[] => (isForCart(goods) ? ['cart', 'order'] : ['order'])

export const specIn = ({ goods, values }: Choice) => specOf(goods, values)

/** How many pieces can be bought. */
export const mostOf = (choice: Choice) => Math.min(specIn(choice)?.stock || 0, choice.limit || Infinity)

/** "黄色，透气V型，2顶" */
export const textOfChoice = ({ values, count, goods }: Choice) => [...values, `${count}${goods.unit_name || '件'}`].join('，')
