import type { PayResult } from '@/mall/endpoints/orders'
import type { Route } from '@/navigation/routes'
import { formatMoney } from '@/utils/money'

export interface Reward {
  name: string
  note?: string
  action: string
  /** Without it the reward shows with the order. */
  route?: Route
}

/** What a paid order has brought the buyer. */
export function rewardsOf({ couponList, giftList, prize_integral, prize_exp }: Partial<PayResult>): Reward[] {
  const rewards: Reward[] = (couponList ?? []).map(({ coupon_price, use_min_price }) => ({
    name: `下单得${formatMoney(coupon_price)}元优惠券`,
    note: Number(use_min_price) > 0 ? `满${formatMoney(use_min_price)}元可用` : '无门槛券',
    action: '去使用',
    route: 'pages_c/index_c/index_c',
  }))
  for (const { store_name } of giftList ?? []) rewards.push({ name: store_name, action: '去查看' })
  if (Number(prize_integral) > 0) {
    rewards.push({ name: `获得${prize_integral}积分`, note: '下单即可抵扣', action: '去使用', route: 'pages_d/activity/points_mall/index' })
  }
  if (Number(prize_exp) > 0) rewards.push({ name: `获得${prize_exp}经验`, note: '下单即可抵扣', action: '去使用' })
  return rewards
}
