import { factsOfFields } from '@/components/mall/form/extraFields'
import type { BuyerOrderDetail } from '@/mall/endpoints/orders'

const notes: Record<number, string> = {
  1: '商家正在备货，请耐心等待',
  2: '商家已发货，请注意查收',
  3: '期待您的评价',
  5: '到店出示核销码即可提货',
}

export const noteOf = ({ _status }: BuyerOrderDetail) => notes[Number(_status?._type)]

export function factsOf(order: BuyerOrderDetail) {
  const facts: [label: string, value: string | number | undefined | null][] = [
    ['订单编号', order.order_id],
    ['下单时间', order._add_time],
    ['支付方式', Number(order.paid) ? order._status?._payType : '未支付'],
    ['预约日期', order.reservation_time],
    ['预约时段', order.reservation_show_time],
    ['虚拟备注', order.fictitious_content],
    ...factsOfFields(order.custom_form).map(({ label, value }) => [label, value] as [string, string]),
    ['留言', order.mark],
  ]
  return facts.filter(([, value]) => value).map(([label, value]) => ({ label, value: String(value) }))
}
