import type { OrderGoods, OrderRecord } from '@/mall/endpoints/orders'
import { returnNote } from './refunds'

const SENT = 2

type Order = Pick<OrderRecord, '_status' | 'delivery_type' | 'refund'>

function handedOver({ is_writeoff, cart_num, surplus_num }: OrderGoods) {
  if (is_writeoff) return '已核销'
  if (surplus_num === undefined) return ''
  return surplus_num < cart_num ? `已核销${cart_num - surplus_num}件` : '未核销'
}

/** What a seller is to know of goods in an order: how many go back, and how many the store's driver has handed over. */
export function noteOfGoods(goods: OrderGoods, order: Order) {
  const isBroughtByStore = order._status?._type === SENT && order.delivery_type === 'send'
  return [returnNote(goods, order.refund), isBroughtByStore && handedOver(goods)].filter(Boolean).join('，')
}
