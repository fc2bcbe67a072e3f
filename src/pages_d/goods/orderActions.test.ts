import { expect, test } from 'vitest'
import { actionsFor } from './orderActions'

const names = (state: number, more = {}) =>
  actionsFor({ _status: { _type: state, _title: '' }, delivery_type: 'express', type: 0, cartInfo: [], ...more }).map(({ name }) => name)
const goods = (is_reply: number) => ({ cartInfo: [{ is_reply, cart_num: 1 }] as never })

test.each([
  ['unpaid', 0, {}, ['cancel', 'pay']],
  ['to ship', 1, {}, ['refund']],
  ['to ship, with one of three pieces refunded', 1, { cartInfo: [{ cart_num: 3, refund_num: 1 }] }, ['refund']],
  [
    'to ship, with all of it about to go back',
    1,
    {
      cartInfo: [
        { cart_num: 2, refund_num: 2 },
        { cart_num: 1, is_gift: 1 },
      ],
    },
    [],
  ],
  ['to ship once friends have joined', 1, { pinkStatus: 1 }, ['refund', 'invite']],
  ['on its way', 2, {}, ['refund', 'track', 'receive']],
  ['brought by the store', 2, { delivery_type: 'send' }, ['refund', 'receive']],
  ['to review', 3, goods(0), ['refund', 'track', 'review']],
  ['reviewed', 3, goods(1), ['refund', 'track']],
  ['to write off', 5, {}, ['refund', 'code']],
  ['done', 4, goods(1), ['remove', 'refund', 'again']],
  ['done, with all of it refunded', 4, { cartInfo: [{ cart_num: 1, refund_num: 1 }] }, ['remove', 'again']],
  ['cancelled', -1, {}, ['remove', 'again']],
])('%s', (_, state, more, expected) => expect(names(state, more)).toEqual(expected))
