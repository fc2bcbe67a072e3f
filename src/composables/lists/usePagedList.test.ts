import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { ApiFailure } from '@/api/failure'
import { seen } from '@/testing/uni'
import { usePagedList } from './usePagedList'

const rows = (count: number, from = 1) => Array.from({ length: count }, (_, index) => ({ id: from + index }))

/** A server whose answers come when the test says so. */
function heldServer() {
  const waiting: { page: number; answer: (page: object) => void; fail: () => void }[] = []
  const load = (page: number) =>
    new Promise<never>((resolve, reject) => {
      waiting.push({ page, answer: resolve as never, fail: () => reject(new ApiFailure(0, '请求失败，请重试')) })
    })
  return { load, waiting }
}

test('pages follow each other until the total is there', async () => {
  const list = usePagedList(async (page) => ({ rows: rows(10, page * 10 - 9), total: 20 }))
  await list.reload()
  expect(list.ended).toBe(false)
  await list.loadMore()
  expect(list.rows.at(-1)).toEqual({ id: 20 })
  expect(list.ended).toBe(true)
})

test.each([
  ['the server puts fewer rows on a page than asked for', { size: 5, count: 12, total: 12 }],
  ['no total is told', { size: 5, count: 12 }],
  ['the total counts rows that never come', { size: 10, count: 12, total: 99 }],
])('all rows come when %s', async (_, { size, count, total }: { size: number; count: number; total?: number }) => {
  const all = rows(count)
  const list = usePagedList(async (page) => ({ rows: all.slice(page * size - size, page * size), total }))
  await list.reload()
  for (let page = 0; page < 9 && !list.ended; page++) await list.loadMore()
  expect(list.ended).toBe(true)
  expect(list.rows).toEqual(all)
})

test.each([
  ['at once', 100, [4]],
  ['as far as the server allows', 20, [4, 3, 4]],
  ['page by page', 10, [4, 2, 3, 4]],
])('a page that the user comes back to asks for its rows %s', async (_, most, asked) => {
  const all = rows(60)
  const load = vi.fn(async (page: number, wanted: number) => {
    const size = Math.min(wanted, most)
    return { rows: all.slice(page * size - size, page * size), total: 60 }
  })
  const list = usePagedList(load, { key: ({ id }) => id })
  await list.reload()
  for (const _page of [2, 3, 4]) await list.loadMore()
  load.mockClear()
  await list.renew()
  expect(load).toHaveBeenCalledTimes(asked.length)
  expect(list.rows).toEqual(rows(40))
  await list.loadMore()
  expect(list.rows).toEqual(rows(50))
})

test('a row that moves between two pages while they are renewed shows once', async () => {
  let newest = 0
  const list = usePagedList(async (page) => ({ rows: rows(10, page * 10 - 9 - newest++), total: 40 }), { key: ({ id }) => id })
  await list.reload()
  await list.loadMore()
  await list.renew()
  expect(new Set(list.rows.map(({ id }) => id)).size).toBe(list.rows.length)
})

test('a row more than the full pages that stood there is not skipped', async () => {
  let stored = rows(10)
  const list = usePagedList(async (page) => ({ rows: stored.slice(page * 10 - 10, page * 10) }), { key: ({ id }) => id })
  await list.reload()
  await list.loadMore()
  stored = rows(11, 0)
  await list.renew()
  await list.loadMore()
  expect(list.rows).toEqual(stored)
})

test('the answer of an older query is dropped', async () => {
  const { load, waiting } = heldServer()
  const list = usePagedList<{ id: number }>(load)
  const older = list.reload()
  const newer = list.reload()
  waiting[1]!.answer({ rows: rows(1, 2) })
  await newer
  waiting[0]!.answer({ rows: rows(1, 1) })
  await older
  expect(list.rows).toEqual([{ id: 2 }])
})

test('a failed page keeps the rows and can be tried again', async () => {
  const { load, waiting } = heldServer()
  const list = usePagedList<{ id: number }>(load)
  const first = list.reload()
  waiting[0]!.answer({ rows: rows(10) })
  await first

  const second = list.loadMore()
  waiting[1]!.fail()
  await second
  expect(list.failure).toBeTruthy()
  expect(list.rows).toHaveLength(10)

  list.loadMore()
  expect(waiting[2]!.page).toBe(2)
})

test('a renewal that failed is told, and tried again as what it was', async () => {
  const { load, waiting } = heldServer()
  const list = usePagedList<{ id: number }>(load)
  const first = list.reload()
  waiting[0]!.answer({ rows: rows(10), total: 30 })
  await first
  const renewed = list.renew()
  waiting[1]!.fail()
  await renewed
  expect(seen.toasts).toEqual(['请求失败，请重试'])
  const retried = list.retry()
  waiting[2]!.answer({ rows: rows(10, 2), total: 29 })
  await retried
  expect(list.rows).toEqual(rows(10, 2))
})

test.each([
  ['one', [3]],
  ['a whole page', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
  ['more than a page', [...Array(14).keys()].map((index) => index + 1)],
])('after the removal of %s no row is skipped and none shows twice', async (_, removed) => {
  let stored = rows(35)
  const list = usePagedList(async (page) => ({ rows: stored.slice(page * 10 - 10, page * 10), total: stored.length }), {
    key: (row) => row.id,
  })
  await list.reload()
  await list.loadMore()
  for (const id of removed) {
    stored = stored.filter((row) => row.id !== id)
    list.remove((row) => row.id === id)
  }
  await vi.waitFor(() => expect(list.rows.length).toBeGreaterThan(5))
  while (!list.ended) await list.loadMore()
  expect(list.rows).toEqual(stored)
})

test('a row that has gone does not come back with an answer from before', async () => {
  const { load, waiting } = heldServer()
  const list = usePagedList<{ id: number }>(load, { key: ({ id }) => id })
  const first = list.reload()
  waiting[0]!.answer({ rows: rows(10), total: 12 })
  await first
  const renewed = list.renew()
  list.remove(({ id }) => id < 10)
  waiting[1]!.answer({ rows: rows(10), total: 12 })
  await renewed
  expect(list.rows).toEqual([{ id: 10 }])
  waiting[2]!.answer({ rows: rows(3, 10), total: 3 })
  await vi.waitFor(() => expect(list.rows).toEqual(rows(3, 10)))
})

test('a reload empties the list at once, also while it waits to ask', async () => {
  const list = usePagedList(async () => ({ rows: rows(3) }))
  await list.reload()
  let go = () => {}
  const reloaded = list.reload(new Promise<void>((ready) => (go = ready)))
  // A row whose removal was answered late is not there any more.
  list.remove(() => true)
  expect(list.total).toBeUndefined()
  expect(list.rows).toEqual([])
  expect(list.loading).toBe('first')
  go()
  await reloaded
  expect(list.rows).toHaveLength(3)
})

test('another choice loads the list anew, several at once with one request', async () => {
  const tab = ref(0)
  const name = ref('')
  const load = vi.fn(async () => ({ rows: [{ id: `${tab.value} ${name.value}` }], total: 1 }))
  const list = usePagedList(load, { by: [tab, name] })
  tab.value = 1
  expect(load).not.toHaveBeenCalled()
  await list.reload()
  tab.value = 2
  name.value = '安全帽'
  expect(list.rows).toEqual([])
  await vi.waitFor(() => expect(list.rows).toEqual([{ id: '2 安全帽' }]))
  expect(load).toHaveBeenCalledTimes(2)
})
