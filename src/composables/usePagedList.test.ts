import { expect, test } from 'vitest'
import { usePagedList } from './usePagedList'

const rows = (count: number, from = 1) => Array.from({ length: count }, (_, index) => ({ id: from + index }))

/** A server whose answers come when the test says so. */
function heldServer() {
  const waiting: { page: number; answer: (page: object) => void; fail: () => void }[] = []
  const load = (page: number) =>
    new Promise<never>((resolve, reject) => {
      waiting.push({ page, answer: resolve as never, fail: () => reject(new Error('no answer')) })
    })
  return { load, waiting }
}

test('pages follow each other until the total is there', async () => {
  const list = usePagedList(async (page) => ({ rows: rows(10, page * 10 - 9), total: 20 }))
  await list.reload()
  expect(list.ended.value).toBe(false)
  await list.loadMore()
  expect(list.rows.value.at(-1)).toEqual({ id: 20 })
  expect(list.ended.value).toBe(true)
})

test('a short page ends the list, whatever the total says', async () => {
  const list = usePagedList(async () => ({ rows: rows(3), total: 99 }))
  await list.reload()
  expect(list.ended.value).toBe(true)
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
  expect(list.rows.value).toEqual([{ id: 2 }])
})

test('a failed page keeps the rows and can be tried again', async () => {
  const { load, waiting } = heldServer()
  const list = usePagedList<{ id: number }>(load)
  const first = list.reload()
  waiting[0]!.answer({ rows: rows(10) })
  await first

  const second = list.loadMore()
  waiting[1]!.fail()
  await expect(second).rejects.toThrow()
  expect(list.failed.value).toBe(true)
  expect(list.rows.value).toHaveLength(10)

  list.loadMore()
  expect(waiting[2]!.page).toBe(2)
})

test('rows that move up after a removal are not skipped, and none shows twice', async () => {
  let stored = rows(25)
  const list = usePagedList(async (page) => ({ rows: stored.slice(page * 10 - 10, page * 10), total: stored.length }), {
    key: (row) => row.id,
  })
  await list.reload()
  stored = stored.filter(({ id }) => id !== 3)
  list.remove(({ id }) => id === 3)
  while (!list.ended.value) await list.loadMore()
  expect(list.rows.value).toEqual(stored)
})

test('a reload empties the list at once, also while it waits to ask', async () => {
  const list = usePagedList(async () => ({ rows: rows(3) }))
  await list.reload()
  let go = () => {}
  const reloaded = list.reload(new Promise<void>((ready) => (go = ready)))
  expect(list.rows.value).toEqual([])
  expect(list.loading.value).toBe('first')
  go()
  await reloaded
  expect(list.rows.value).toHaveLength(3)
})
