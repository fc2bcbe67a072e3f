import { mall } from '@/mall/api'
import type { Shop, ShopQuery } from '@/mall/endpoints/shops'
import type { Paging } from '@/mall/values'
import { readStored } from '@/storage/storage'

/** Stores, the nearest to the buyer's chosen place first. */
export function shopsNear(query: ShopQuery & Paging) {
  const { address_latitude = '', address_longitude = '' } = (readStored('ShopCity') ?? {}) as Record<string, string>
  return mall.shops.getList({ latitude: address_latitude, longitude: address_longitude, store_type: 1, ...query })
}

export const pointOf = ({ longitude: lng, latitude: lat }: Shop) => ({ lng, lat })

/** Where the first of them stand: as many as a map can tell apart. */
export const nearestOf = (shops: Shop[]) => shops.slice(0, 4).map(pointOf)
