import type { Shop, ShopQuery } from '@/mall/endpoints/shops'
import { openSheet } from '@/screen/feedback'
import ShopSheet from './ShopSheet.vue'

/** Lets the buyer choose a store, the nearest first; gives nothing when they close the sheet. */
export const chooseShop = (query: ShopQuery, chosen?: number) => openSheet<Shop>(ShopSheet, { query, chosen })
