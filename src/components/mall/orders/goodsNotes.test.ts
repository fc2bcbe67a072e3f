import { expect, test } from 'vitest'
import type { OrderGoods } from '@/mall/endpoints/orders'
import { noteOfGoods } from './goodsNotes'

const sentBy = (delivery_type: string, refund_type = 0, _type = 2) => ({
  _status: { _type, _title: '', _payType: '' },
  delivery_type,
  refund_type,
})

test.each<[Partial<OrderGoods>, ReturnType<typeof sentBy>, string]>([
  [{ cart_num: 3, surplus_num: 1 }, sentBy('send'), '已核销2件'],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('send'), '未核销'],
  [{ cart_num: 3, surplus_num: 0, is_writeoff: true }, sentBy('send'), '已核销'],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('express'), ''],
  [{ cart_num: 3, surplus_num: 3 }, sentBy('send', 0, 1), ''],
  [{ cart_num: 3, surplus_num: 3, refund_num: 2 }, sentBy('send', 1), '2件退款中，未核销'],
  [{ cart_num: 3, surplus_num: 3, refund_num: 2 }, sentBy('send', 6), '未核销'],
  [{ cart_num: 3, surplus_num: 3, refund_num: 2 }, sentBy('express', 2), '2件退款中'],
])('%o of an order sent as %o: %s', (goods, order, note) => expect(noteOfGoods(goods as OrderGoods, order)).toBe(note))
