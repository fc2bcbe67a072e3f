import { expect, test } from 'vitest'
import { answer, seen, settled } from '@/testing/uni'
import { moved, orderSaver } from './postOrder'

const posts = [{ id: 7 }, { id: 3 }, { id: 9 }]
const orders = () => seen.requests.map(({ data }) => data!.sort_str)

test('a post moves to its new place', () => {
  expect(moved([1, 2, 3], 2, 0)).toEqual([3, 1, 2])
  expect(moved([1, 2, 3], 0, 1)).toEqual([2, 1, 3])
})

test('orders are saved one at a time, the newest last', async () => {
  const waiting: (() => void)[] = []
  answer('upd_sort', () => new Promise((resolve) => waiting.push(() => resolve({ code: 200 }))))
  const save = orderSaver()

  save(posts)
  save(moved(posts, 0, 1))
  save(moved(posts, 0, 2))
  await settled()
  expect(orders()).toEqual(['7|100,3|101,9|102'])

  waiting.shift()!()
  await settled()
  expect(orders()).toEqual(['7|100,3|101,9|102', '3|100,9|101,7|102'])
})

test('a failed save is told, and the next one still goes out', async () => {
  answer('upd_sort', { code: 100, message: '' })
  const save = orderSaver()
  await save(posts)
  expect(seen.toasts).toEqual(['更新排序失败'])

  answer('upd_sort', { code: 200 })
  await save(posts)
  expect(orders()).toHaveLength(2)
})
