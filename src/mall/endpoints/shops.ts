import type { Id } from '@/api/types/values'
import { openGet } from '../endpoint'
import type { Paging } from '../values'

/** A store of the mall. */
export interface Shop {
  id: number
  image: string
  name: string
  address: string
  detailed_address: string
  /** "08:00-20:00" */
  day_time: string
  /** Kilometres from where the list was asked for; empty without a place. */
  range: string
  phone: string
  latitude: string
  longitude: string
}

export interface ShopDetail extends Omit<Shop, 'range' | 'day_time'> {
  background_image: string
  introduction: string
  day_start: string
  day_end: string
  /** The layout of its home: 1 or 2. */
  home_style: number
  customer_type: number
}

export interface ShopQuery {
  latitude?: Id
  longitude?: Id
  store_type?: Id
  keyword?: string
  province?: Id
  city?: Id
  area?: Id
  /** Stores that can be chosen for `product_id`, or for the card `card_product_id`. */
  is_select?: Id
  product_id?: Id
  card_product_id?: Id
}

export const shops = {
  getList: openGet<ShopQuery & Paging, Shop[]>('shop/list'),
  getStoreInfo: openGet<{ id: Id }, ShopDetail | null>('shop/detail'),
}
