import { mall } from '@/mall/api'
import type { ShopQuery } from '@/mall/endpoints/shops'
import type { PageOf } from '@/mall/values'
import { readStored } from '@/utils/storage'

/** Stores, the nearest to the buyer's chosen place first. */
export function shopsNear(query: ShopQuery & PageOf) {
  const { address_latitude = '', address_longitude = '' } = (readStored('ShopCity') ?? {}) as Record<string, string>
  return mall.shops.getList({ latitude: address_latitude, longitude: address_longitude, store_type: 1, ...query })
}
