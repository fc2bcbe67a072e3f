import { expect, test } from 'vitest'
import { byShop } from '@/components/mall/orders/byShop'
import type { CartLine } from '@/mall/endpoints/cart'
import { useMallLoginStore } from '@/store/mallLogin'
import { answer, seen, settled } from '@/testing/uni'
import { totalOf, useCart } from './useCart'

const line = (id: number, more: Partial<CartLine> = {}) =>
  ({ id, product_id: id, cart_num: 1, truePrice: '28.80', store_id: 0, ...more }) as CartLine

test('sums are exact, and lines stand with their store', () => {
  expect(totalOf([line(1, { truePrice: 0.1, cart_num: 3 }), line(2, { truePrice: '19.99' })])).toBe('20.29')
  const shops = byShop([line(1), line(2, { store_id: 5, shop_name: '泉城建材' }), line(3)])
  expect(shops.map(({ name, lines }) => [name, lines.map(({ id }) => id)])).toEqual([
    ['商城自营', [1, 3]],
    ['泉城建材', [2]],
  ])
})

test('a number that changes while the list is asked for stays', async () => {
  useMallLoginStore().login({ token: 'mine', time: 60 })
  answer('cart/goods/list', { status: 200, data: { valid: [line(1)], invalid: [] } })
  answer('cart/goods/number', { status: 200 })
  const cart = useCart()
  await cart.record.renew()
  const renewal = cart.record.renew()
  cart.setNumber(cart.valid[0]!, 5)
  await renewal
  expect(cart.valid[0]!.cart_num).toBe(5)
})

test('a number that the server refuses goes back, also when the list can no longer be had', async () => {
  useMallLoginStore().login({ token: 'mine', time: 60 })
  answer('cart/goods/list', { status: 200, data: { valid: [line(1)], invalid: [] } })
  const cart = useCart()
  await cart.record.renew()
  answer('cart/goods/list', { status: 400, msg: '请求失败' })
  answer('cart/goods/number', { status: 400, msg: '库存不足' })
  cart.setNumber(cart.valid[0]!, 5)
  await cart.settled()
  expect(cart.valid[0]!.cart_num).toBe(1)
})

test('quick taps end with the last number at the server', async () => {
  useMallLoginStore().login({ token: 'mine', time: 60 })
  answer('cart/goods/list', { status: 200, data: { valid: [line(1)], invalid: [] } })
  answer('cart/goods/number', { status: 200 })
  const cart = useCart()
  await cart.record.renew()
  for (const count of [2, 3, 4]) cart.setNumber(cart.valid[0]!, count)
  await cart.settled()
  await settled()
  const sent = seen.requests.filter(({ url }) => url.endsWith('number')).map(({ data }) => data!.cartNum)
  expect(sent.at(-1)).toBe(4)
  expect(cart.valid[0]!.cart_num).toBe(4)
})
