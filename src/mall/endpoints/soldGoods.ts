import type { Flag, Id } from '@/api/types/values'
import type { Paging } from '../values'
import type { Goods, Price } from './goods'

/** Goods as those see them who sell: a store's staff its own, the mall's administrator all. */

export interface SoldGoodsQuery extends Paging {
  /** A part of their name. */
  store_name?: string
  /** 1 on sale, 2 off the shelf, 4 sold out, 5 few left; all without one. */
  type?: Id
}

export interface SoldGoods extends Pick<
  Goods,
  'id' | 'image' | 'store_name' | 'price' | 'stock' | 'sales' | 'is_presale_product' | 'activity'
> {
  /** 0: taken off the shelf. */
  is_show: Flag
  /** Prices and stock are those of several specs. */
  spec_type: Flag
  /** Ids joined by commas: the mall's categories, the store's own, and labels. */
  cate_id: string
  store_cate_id: string
  store_label_id: string
  /** The store that sells them; 0 the mall itself. */
  relation_id: number
}

export interface SoldCategory {
  id: number
  cate_name: string
  children?: SoldCategory[] | null
}

/** The categories that goods stand in: the mall's, and those of their store. What is missing stays as it is. */
export interface ChosenCategories {
  cate_id?: number[]
  store_cate_id?: number[]
}

export type GoodsChange = { ids: number | number[] } & (
  { type: 1; data: ChosenCategories } | { type: 2; data: { store_label_id: number[] } }
)

export interface SoldSpec {
  unique: string
  /** "" for goods without specs, which have one entry. */
  suk: string
  image: string
  price: Price
  stock: number
}

/** What is missing stays as it is, also when somebody buys meanwhile. */
export interface SpecsChange {
  id: number
  specs: { unique: string; price?: Price; stock?: Id }[]
}
