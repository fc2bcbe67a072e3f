import { expect, test } from 'vitest'
import { isRefundedWhole } from './refunds'

const refund = (refund_type: number) => ({ id: 1, order_id: 'sh1', refund_price: 1, refund_type })
const goods = (refund_num: number, is_gift = 0) => ({ cart_num: 2, refund_num, is_gift }) as never

test.each([
  ['all but the gift has gone back', [goods(2), goods(0, 1)], [refund(6)], true],
  ['some is left', [goods(1)], [refund(6)], false],
  ['some may still be refused', [goods(2)], [refund(6), refund(0)], false],
  ['nothing was asked back', [goods(0)], [], false],
])('%s', (_, cartInfo, refunds, isWhole) => expect(isRefundedWhole({ cartInfo, refund: refunds })).toBe(isWhole))
