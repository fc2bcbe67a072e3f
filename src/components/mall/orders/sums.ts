import type { Price } from '@/mall/endpoints/goods'
import type { OrderSums } from '@/mall/endpoints/orders'
import { centsOf, formatMoney, yuanOf } from '@/utils/money'

export interface SumRow {
  label: string
  value: string
  /** Takes from the price. */
  isOff?: boolean
}

type Summed = Partial<OrderSums> & { coupon_id?: number; use_integral?: number }

interface Options {
  /** The goods' sum has the members' price taken off already. */
  isAfterSale?: boolean
  /** Postage shows also when there is none. */
  withPostage?: boolean
}

const paid = (amount?: Price) => `¥${formatMoney(yuanOf(centsOf(amount)))}`
const off = (label: string, amount?: Price): SumRow => ({ label, value: `-${paid(amount)}`, isOff: true })
const isSet = (amount?: Price | null) => centsOf(amount) > 0

/** How an order's price comes about, as everybody reads it who sees the order. */
export function sumsOf(order: Summed, { isAfterSale = false, withPostage = false }: Options = {}): SumRow[] {
  const total = centsOf(order.total_price) + (isAfterSale ? 0 : centsOf(order.vip_true_price))
  const rows: (SumRow | false)[] = [
    { label: '商品总价', value: order.total_price == null ? '--' : paid(yuanOf(total)) },
    (withPostage || isSet(order.pay_postage)) && { label: '配送运费', value: paid(order.pay_postage) },
    isSet(order.first_order_price) && off('首单优惠', order.first_order_price),
    isSet(order.vip_true_price) && off('会员商品优惠', order.vip_true_price),
    (Boolean(order.coupon_id) || isSet(order.coupon_price)) && off('优惠券抵扣', order.coupon_price),
    Number(order.pay_integral) > 0 && { label: '实付积分', value: String(order.pay_integral) },
    (order.use_integral === undefined ? isSet(order.deduction_price) : order.use_integral > 0) && off('积分抵扣', order.deduction_price),
    ...(order.promotions_detail ?? []).map((part) => centsOf(part.promotions_price) !== 0 && off(part.title, part.promotions_price)),
  ]
  return rows.filter((row) => row !== false)
}
