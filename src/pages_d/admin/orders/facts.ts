import type { Fact } from '@/components/FactList.vue'
import { factsOfFields } from '@/components/mall/form/extraFields'
import type { OrderRecord } from '@/mall/endpoints/orders'
import { copyText } from '@/platform/clipboard'
import { SERVICE } from '../writeOff/wayOn'

const SENT = 2
const AT_TABLE = 10
const CODES = 1

const carriers: Record<string, { way: string; name: string; number: string }> = {
  express: { way: '快递', name: '快递公司', number: '快递单号' },
  send: { way: '送货', name: '送货人', number: '送货人电话' },
}

/** Labels whose values are there. */
export const filled = (facts: Fact[]) => facts.filter(({ value }) => value !== undefined && value !== null && value !== '')

type Order = Pick<OrderRecord, 'delivery_type' | 'delivery_name' | 'delivery_id' | 'split'> & { _status: { _type: number } | null }

/** How an order that went out in one parcel was sent. */
export function shipmentFacts({ delivery_type, _status, split, delivery_name, delivery_id }: Order): Fact[] {
  const carrier = carriers[delivery_type]
  if (!carrier || _status?._type !== SENT || split?.length) return []
  return filled([
    { label: '配送方式', value: carrier.way },
    { label: carrier.name, value: delivery_name },
    { label: carrier.number, value: delivery_id, action: () => copyText(delivery_id!) },
  ])
}

/** What belongs to some kinds of orders alone: bookings, tables, notes, and what the shop has asked for. */
export const specialFacts = (order: Omit<OrderRecord, '_status'>): Fact[] =>
  filled([
    { label: '预约日期', value: order.reservation_time },
    { label: '预约时段', value: order.reservation_show_time },
    { label: '预约人数', value: order.product_type === SERVICE ? order.total_num : '' },
    ...(order.type === AT_TABLE && order.table_info
      ? [
          { label: '桌台号', value: `${order.table_info.category.name} (${order.table_info.table_number}号)` },
          { label: '就餐人数', value: order.table_info.number_diners },
        ]
      : []),
    { label: '虚拟备注', value: order.product_type !== CODES && order.delivery_type === 'fictitious' ? order.fictitious_content : '' },
    ...factsOfFields(order.custom_form),
    { label: '留言', value: order.mark },
  ])

export const orderFacts = (order: OrderRecord): Fact[] => [
  { label: '订单编号', value: order.order_id, action: () => copyText(order.order_id) },
  { label: '下单时间', value: order._add_time },
  { label: '支付状态', value: order.paid ? '已支付' : '未支付' },
  { label: '支付方式', value: order._status?._payType },
  ...filled([{ label: '退货留言', value: order.refund_goods_explain }]),
]
