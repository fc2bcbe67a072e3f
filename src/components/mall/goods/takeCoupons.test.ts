import { expect, test } from 'vitest'
import type { Coupon } from '@/mall/endpoints/goods'
import { useMallLoginStore } from '@/store/mallLogin'
import { answer, seen, settled } from '@/testing/uni'
import { takeCoupons } from './takeCoupons'

const coupons = [{ id: 1 }, { id: 2 }, { id: 3, is_use: 1 }, { id: 4 }] as unknown as Coupon[]

test.each([
  ['all are there', [], '领取成功'],
  ['one is gone', [1], '已领取2张，1张未能领取：已领完'],
  ['all are gone', [1, 2, 4], '已领完'],
])('takes what can be had when %s', async (_, gone, notice) => {
  useMallLoginStore().login({ token: 'mine', time: 60 })
  answer('coupon/take', ({ data }: { data?: { id?: number } }) =>
    gone.includes(data!.id!) ? { status: 400, msg: '已领完' } : { status: 200 },
  )
  await takeCoupons(coupons)
  await settled()
  expect(seen.requests.map(({ data }) => data!.id)).toEqual([1, 2, 4])
  expect(seen.toasts).toEqual([notice])
})
