import { isRefusal, takeFailure } from '@/api/failure'
import type { Id } from '@/api/types/values'
import { announce } from '@/composables/records/useChanges'
import { mall } from '@/mall/api'
import type { Coupon } from '@/mall/endpoints/goods'
import { toast } from '@/screen/feedback'

declare module '@/composables/records/useChanges' {
  interface Topics {
    coupons: true
  }
}

export async function takeCoupon(id: Id) {
  await mall.goods.setCouponReceive({ id })
  announce('coupons')
  toast('领取成功')
}

/** Takes all that the buyer doesn't have yet; one that is refused doesn't hold up the others. */
export async function takeCoupons(coupons: Coupon[]) {
  const open = coupons.filter(({ is_use }) => !is_use)
  const refusals: string[] = []
  for (const { id } of open) {
    await mall.goods.setCouponReceive({ id }).catch((error) => {
      if (!isRefusal(error)) {
        // Some may be there by now.
        announce('coupons')
        throw error
      }
      refusals.push(takeFailure(error).message)
    })
  }
  const taken = open.length - refusals.length
  if (taken) announce('coupons')
  if (!open.length) toast('已经领取过了')
  else if (!refusals.length) toast('领取成功')
  else toast(taken ? `已领取${taken}张，${refusals.length}张未能领取：${refusals[0]}` : refusals[0])
}
