import { expect, test } from 'vitest'
import { seen } from '@/testing/uni'
import { leadsOn, openMallLink } from './links'

test.each([
  ['/pages_c/goods_details/index?id=7', 'navigateTo /pages_c/goods_details/index?id=7'],
  ['/pages_d/users/user_set/index', 'navigateTo /meinfo/setting/setting/index'],
  ['/pages_d/users/user_coupon/index', undefined],
  ['http://shop.example', undefined],
  ['javascript:alert(1)', undefined],
])('%s', (link, move) => {
  expect(leadsOn(link)).toBe(Boolean(move))
  openMallLink(link)
  expect(seen.moves).toEqual(move ? [move] : [])
  expect(seen.toasts).toHaveLength(move ? 0 : 1)
})

test('an empty link does nothing', () => {
  openMallLink('')
  expect([...seen.moves, ...seen.toasts]).toEqual([])
})
