import type { GoodsFilters, GoodsQuery } from '@/mall/endpoints/goods'
import { toggled } from '@/utils/toggled'

/** What goods are narrowed by, besides their category. */
export interface GoodsFilter {
  /** One promotion at the most. */
  promotions_id: number
  brand_id: number[]
  store_label_id: number[]
}

export const noFilter = (): GoodsFilter => ({ promotions_id: 0, brand_id: [], store_label_id: [] })

/** What the buyer can choose from. */
export function groupsOf({ promotionList, brandList, labelList }: Partial<GoodsFilters>) {
  const groups = [
    { name: 'promotions_id', title: '商品活动', options: promotionList?.map(({ id: value, desc: text }) => ({ value, text })) ?? [] },
    { name: 'brand_id', title: '品牌', options: brandList?.map(({ id: value, brand_name: text }) => ({ value, text })) ?? [] },
    { name: 'store_label_id', title: '商品标签', options: labelList?.map(({ id: value, label_name: text }) => ({ value, text })) ?? [] },
  ] as const
  return groups.filter(({ options }) => options.length)
}

/** A second tap takes a choice back. */
export const withChoice = (filter: GoodsFilter, name: keyof GoodsFilter, id: number): GoodsFilter => ({
  ...filter,
  [name]: name === 'promotions_id' ? (filter.promotions_id === id ? 0 : id) : toggled(filter[name], id),
})

export const countOf = ({ promotions_id, brand_id, store_label_id }: GoodsFilter) =>
  Number(promotions_id > 0) + brand_id.length + store_label_id.length

export const queryOf = ({ promotions_id, brand_id, store_label_id }: GoodsFilter): GoodsQuery => ({
  promotions_id: promotions_id || undefined,
  brand_id: brand_id.join(',') || undefined,
  store_label_id: store_label_id.join(',') || undefined,
})
