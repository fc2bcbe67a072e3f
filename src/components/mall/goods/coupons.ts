import type { Coupon } from '@/mall/endpoints/goods'
import { formatMoney } from '@/utils/money'

const kinds: Record<number, string> = { 1: '品类券', 2: '商品券', 3: '品牌券' }

export const kindOf = ({ type }: Pick<Coupon, 'type'>) => kinds[type] ?? '通用券'

/** "¥10", or "8.5折" for one that takes a share off. */
export function worthOf({ coupon_type, coupon_price }: Pick<Coupon, 'coupon_type' | 'coupon_price'>) {
  if (coupon_type === 2) return `${Number(coupon_price) / 10}折`
  return coupon_type === undefined || coupon_type === 1 ? `¥${formatMoney(coupon_price)}` : ''
}

export const conditionOf = ({ use_min_price }: Pick<Coupon, 'use_min_price'>) =>
  Number(use_min_price) > 0 ? `满${formatMoney(use_min_price)}可用` : '无门槛券'
