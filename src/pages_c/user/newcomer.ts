import { mall } from '@/mall/api'
import { noteTopPage } from '@/navigation/navigate'
import { openSheet } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import CouponGifts from '../components/CouponGifts.vue'

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** The buyer has been told of the gifts for newcomers. */
    newcomerGreeted: boolean
  }
}

/** Tells a new buyer once what there is to take. */
export async function greetNewcomer() {
  if (readStored('newcomerGreeted')) return
  const isOnTop = noteTopPage()
  const { result: gifts } = await mall.goods.getNewcomerGifts()
  if (!gifts?.couponList?.length || readStored('newcomerGreeted') || !isOnTop()) return
  writeStored('newcomerGreeted', true)
  openSheet(CouponGifts, { title: '新人专享福利', coupons: gifts.couponList, points: gifts.newcomer_integral })
}
