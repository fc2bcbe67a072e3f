import { mall } from '@/mall/api'
import type { Coupon } from '@/mall/endpoints/goods'
import { toast } from '@/utils/feedback'

/** Takes all that the buyer doesn't have yet. */
export async function takeCoupons(coupons: Coupon[]) {
  const open = coupons.filter(({ is_use }) => !Number(is_use))
  for (const { id } of open) await mall.goods.setCouponReceive({ id })
  toast(open.length ? '领取成功' : '已经领取过了')
}
