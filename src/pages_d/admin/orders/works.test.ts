import { expect, test } from 'vitest'
import type { OrderRecord } from '@/mall/endpoints/orders'
import type { SoldAfterSaleRow, SoldOrder } from '@/mall/endpoints/soldOrders'
import { worksInDetails, worksInList } from './actions'
import { worksOf } from './afterSaleActions'

const labels = (works: { label: string }[]) => works.map(({ label }) => label).join(' ')

const paid = {
  status: 0,
  paid: 1,
  shipping_type: 1,
  refund_status: 0,
  refund: [],
  cartInfo: [{ cart_num: 3, refund_num: 1 }],
  pay_price: '10',
  delivery_type: '',
}

test.each<[string, object, number, string]>([
  ['unpaid', { paid: 0 }, 0, '一键改价 订单备注 确认付款'],
  ['to ship', {}, 1, '订单备注 立即退款 发送货'],
  ['to ship by a store', { shipping_type: 3 }, 1, '订单备注 立即退款 发送货'],
  ['of a group that is not complete', { pinkStatus: 1 }, 1, '订单备注 立即退款'],
  ['with a return asked for', { refund: [{ refund_type: 2 }], refund_status: 1 }, 1, '订单备注 同意退货 发送货'],
  ['with a piece refunded', { refund: [{ refund_type: 6 }] }, 1, '订单备注 立即退款 发送货'],
  [
    'with all pieces refunded but gifts',
    {
      cartInfo: [
        { cart_num: 1, refund_num: 1 },
        { cart_num: 1, is_gift: 1 },
      ],
    },
    2,
    '订单备注',
  ],
  ['sent', { status: 1, delivery_type: 'express' }, 2, '订单备注 立即退款 查看物流'],
  ['brought', { status: 1, delivery_type: 'send' }, 2, '订单备注 立即退款'],
  ['to write off', { shipping_type: 2, status: 5 }, 5, '订单备注 立即退款 立即核销'],
  ['to write off, while it goes back', { shipping_type: 2, refund: [{ refund_type: 0 }], refund_status: 1 }, 5, '订单备注'],
])('what can be done with an order %s', (_, order, _type, works) =>
  expect(labels(worksInDetails({ ...paid, ...order, _status: { _type } } as unknown as OrderRecord))).toBe(works),
)

test.each<[string, object, string]>([
  ['unpaid', { _status: 1, paid: 0 }, '订单备注 一键改价 确认付款'],
  ['to ship', { _status: 2, supplier_id: 0 }, '订单备注 发送货'],
  ['to ship by a supplier', { _status: 2, supplier_id: 7 }, '订单备注 提醒发货 发送货'],
  ['of a group that is short', { _status: 2, supplier_id: 0, type: 3, pinkStatus: 1 }, '订单备注'],
  ['of a group that nothing is known of', { _status: 2, supplier_id: 0, type: 3 }, '订单备注'],
  ['of a complete group', { _status: 2, supplier_id: 0, type: 3, pinkStatus: 2 }, '订单备注 发送货'],
  ['sent', { _status: 4, status: 1, delivery_type: 'express' }, '订单备注 查看物流'],
  ['to write off', { _status: 3, shipping_type: 2, status: 5 }, '订单备注 订单核销'],
  ['refunded at the counter', { _status: 3, shipping_type: 2, refund_status: 2 }, '订单备注'],
])('what the card offers of an order %s', (_, order, works) =>
  expect(labels(worksInList({ ...paid, ...order } as unknown as SoldOrder))).toBe(works),
)

test.each([
  [1, 0, '订单备注 退款审核'],
  [2, 0, '订单备注 退款审核'],
  [2, 2, '订单备注 退款审核'],
  [2, 5, '订单备注 查看物流 确认收货'],
  [3, 5, '订单备注 确认收货'],
  [2, 6, '订单备注'],
  [4, 0, '订单备注'],
])('an after-sale of kind %i in state %i', (apply_type, refund_type, works) =>
  expect(labels(worksOf({ apply_type, refund_type } as SoldAfterSaleRow))).toBe(works),
)
