import { expect, test } from 'vitest'
import type { OrderGoods } from '@/mall/endpoints/orders'
import { noteOfGoods } from './goodsNotes'

const refund = (refund_type: number, cart_num = 1) => ({
  id: 1,
  order_id: 'sh1',
  refund_price: 1,
  refund_type,
  cartInfo: [{ cart_id: 7, cart_num }],
})
const sentBy = (delivery_type: string, refunds: ReturnType<typeof refund>[] = [], _type = 2) => ({
  _status: { _type, _title: '', _payType: '' },
  delivery_type,
  refund: refunds,
})

test.each<[Partial<OrderGoods>, ReturnType<typeof sentBy>, string]>([
  [{ cart_num: 3, surplus_num: 1 }, sentBy('send'), '已核销2件'],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('send'), '未核销'],
  [{ cart_num: 3, surplus_num: 0, is_writeoff: true }, sentBy('send'), '已核销'],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('express'), ''],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('send', [], 1), ''],
  [{ cart_num: 3, surplus_num: 3, refund_num: 2 }, sentBy('send', [refund(1, 2)]), '2件退款中，未核销'],
  [{ cart_num: 3, refund_num: 2 }, sentBy('express', [refund(6, 2), refund(3)]), '2件已退款'],
  [{ cart_num: 3, refund_num: 3 }, sentBy('express', [refund(0, 2), refund(6)]), '1件已退款，2件退款中'],
  [{ cart_num: 3, refund_num: 2 }, sentBy('express'), '2件退款中'],
])('%o of an order sent as %o: %s', (goods, order, note) => expect(noteOfGoods({ cart_id: 7, ...goods } as OrderGoods, order)).toBe(note))
