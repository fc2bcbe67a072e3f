import { expect, test } from 'vitest'
import { ApiFailure } from '@/api/failure'
import type { OrderPreview } from '@/mall/endpoints/orders'
import { dateTime } from '@/utils/time'
import { placeOnce, type Listed } from './placeOnce'

const helmet = { image: '', store_name: '安全帽', attrInfo: null }
const order = { cartInfo: [{ productInfo: helmet }], pay_price: '28.80' } as OrderPreview
const lost = async () => {
  throw new ApiFailure(0, '请求失败，请重试', null, false)
}

test.each<[string, Partial<Listed>, string | undefined]>([
  ['is found', {}, 'wx1'],
  ['is not the same one of before', { _add_time: dateTime(Date.now() - 60_000) }, undefined],
  ['is not one at another price', { pay_price: '57.60' }, undefined],
  ['is not one with other goods besides', { goods: [helmet, { ...helmet, store_name: '手套' }] }, undefined],
])('an order whose answer got lost %s', async (_, other, number) => {
  const listed = { order_id: 'wx1', pay_price: 28.8, _add_time: dateTime(Date.now()), goods: [helmet], ...other }
  const found = await placeOnce(order, lost, async () => [listed]).catch(() => undefined)
  expect(found?.result?.order_id).toBe(number)
})
