import type { OrderGoods, OrderRecord } from '@/mall/endpoints/orders'
import { returnNote } from './refunds'

const SENT = 2

type Order = Pick<OrderRecord, '_status' | 'delivery_type' | 'refund'>

function handedOver({ is_writeoff, cart_num, surplus_num }: OrderGoods) {
  const left = parseInt(String(surplus_num), 10)
  const count = parseInt(String(cart_num), 10)
  if (is_writeoff) return '已核销'
  if (left < count) return `已核销${count - left}件`
  return left === count ? '未核销' : ''
}

/** What a seller is to know of goods in an order: how many go back, and how many the store's driver has handed over. */
export function noteOfGoods(goods: OrderGoods, order: Order) {
  const isBroughtByStore = order._status?._type === SENT && order.delivery_type === 'send'
  return [returnNote(goods, order.refund), isBroughtByStore && handedOver(goods)].filter(Boolean).join('，')
}
