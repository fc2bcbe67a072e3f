import type { GoodsQuery } from '@/mall/endpoints/goods'

/** What goods are narrowed by, besides their category. */
export interface GoodsFilter {
  /** One promotion at the most. */
  promotions_id: number
  brand_id: number[]
  store_label_id: number[]
}

export const noFilter = (): GoodsFilter => ({ promotions_id: 0, brand_id: [], store_label_id: [] })

export const toggled = (ids: number[], id: number) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id])

export const countOf = ({ promotions_id, brand_id, store_label_id }: GoodsFilter) =>
  Number(promotions_id > 0) + brand_id.length + store_label_id.length

export const queryOf = ({ promotions_id, brand_id, store_label_id }: GoodsFilter): GoodsQuery => ({
  promotions_id: promotions_id || undefined,
  brand_id: brand_id.join(',') || undefined,
  store_label_id: store_label_id.join(',') || undefined,
})
