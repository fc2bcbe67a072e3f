import { expect, test } from 'vitest'
import type { OrderPreview } from '@/mall/endpoints/orders'
import { orderAsPlaced, type Listed } from './orderAsPlaced'

const helmet = { image: '', store_name: '安全帽', attrInfo: null }
const order = { cartInfo: [{ productInfo: helmet, cart_num: 1 }], pay_price: '28.80' } as OrderPreview

test.each<[string, Partial<Listed>, number]>([
  ['with its goods and its price', {}, 1],
  ['at another price', { pay_price: '57.60' }, 0],
  ['with other goods besides', { goods: [helmet, { ...helmet, store_name: '手套' }] }, 0],
])('an order is found by one %s', async (_, other, count) => {
  const listed = { order_id: 'wx1', pay_price: 28.8, goods: [helmet], ...other }
  expect(await orderAsPlaced(order, async () => [listed])()).toHaveLength(count)
})
