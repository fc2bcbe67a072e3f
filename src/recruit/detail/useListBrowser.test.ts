import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { seen, settled } from '@/testing/uni'
import { useListBrowser } from './useListBrowser'

interface Query {
  page: number
  page_size: number
  types?: string
}

type Options<Row> = Parameters<typeof useListBrowser<Row, Query>>[0]

/** The browser of a page that `leave` closes. */
function openBrowser<Row>(options: Pick<Options<Row>, 'fetch' | 'show' | 'isShown'>) {
  const page = effectScope()
  const browser = page.run(() => useListBrowser<Row, Query>({ ...options, openEnded: 'types', accept: () => true }))!
  return { ...browser, leave: () => page.stop() }
}

/** A list of numbers that tells its total as `count`, opened from the one at `index`; `list` are its entries. */
async function browse({ count = 25, listed = 25, index = 0, types = '' } = {}) {
  const list = Array.from({ length: listed }, (_, row) => row)
  const fetch = vi.fn(async ({ page }: Query) => {
    return { code: 200, message: '', result: { data: list.slice((page - 1) * 10, page * 10), total: count } }
  })
  const shown: number[] = []
  const show = vi.fn(async (row: number) => Boolean(shown.push(row)))
  const isShown = (row: number) => row === (shown.at(-1) ?? index)
  const browser = openBrowser<number>({ fetch, show, isShown })
  await browser.start({ page: 7, page_size: 99, types }, index)
  return { ...browser, list, fetch, show, shown }
}

test('both ways it fetches the pages that it has not seen', async () => {
  const { previous, next, fetch, shown } = await browse({ index: 10 })
  await previous()
  await next()
  await next()
  expect(shown).toEqual([9, 10, 11])
  expect(fetch.mock.calls.map(([query]) => query.page)).toEqual([2, 1])
  expect(fetch.mock.calls[0]![0].page_size).toBe(10)
})

test.each([
  ['before the first', { index: 0 }, 'previous', '已经是第一个了', 1],
  ['after the last', { index: 24 }, 'next', '已经是最后一个了', 1],
  ['after the total of a list that goes on', { index: 19, count: 20, listed: 20, types: '7' }, 'next', '已经是最后一个了', 2],
] as const)('%s it says so and stays', async (_, list, way, notice, pages) => {
  const browser = await browse(list)
  await browser[way]()
  expect(seen.toasts).toEqual([notice])
  expect(browser.shown).toEqual([])
  expect(browser.fetch).toHaveBeenCalledTimes(pages)
})

test('beyond the total it goes on where the query allows it', async () => {
  const { next, shown } = await browse({ index: 19, count: 20, types: '7' })
  await next()
  expect(shown).toEqual([20])
})

test.each([
  ['the first', 0, [], [1]],
  ['the last of a page', 9, [8], [10]],
  ['the first of a page', 10, [9], [11]],
  ['the last', 24, [23], []],
])('%s entry leaves its neighbours beside it when it leaves the list', async (_, index, before, after) => {
  const stepFromGap = async (way: 'previous' | 'next') => {
    const browser = await browse({ index })
    browser.list.splice(index, 1)
    browser.forget()
    await browser[way]()
    return browser.shown
  }
  expect([await stepFromGap('previous'), await stepFromGap('next')]).toEqual([before, after])
})

test('entries that left the list before the page was opened put no step out', async () => {
  const { previous, next, list, forget, shown } = await browse({ index: 10 })
  list.splice(2, 1)
  forget()
  await previous()
  await next()
  await next()
  expect(shown).toEqual([9, 10, 11])
})

test('an entry that did not reach the screen leaves the position', async () => {
  const { next, show, shown } = await browse()
  show.mockResolvedValueOnce(false)
  await next()
  await next()
  expect(shown).toEqual([1])
})

test('a step before the first answer waits for it', async () => {
  let answer = (_: unknown) => {}
  const fetch = vi.fn(() => new Promise<never>((resolve) => (answer = resolve as never)))
  const show = vi.fn(async () => true)
  const { start, next } = openBrowser<string>({ fetch, show, isShown: (row) => row === 'a' })
  start({ page: 1, page_size: 10 }, 0)
  next()
  await settled()
  answer({ result: { data: ['a', 'b'], total: 2 } })
  await settled()
  expect(show).toHaveBeenCalledWith('b')
  expect(fetch).toHaveBeenCalledOnce()
})

test('whoever leaves during a step waits no longer', async () => {
  const { next, fetch, leave } = await browse({ index: 9 })
  fetch.mockReturnValueOnce(new Promise(() => {}))
  const step = next()
  await settled()
  expect(seen.loading).toBe('加载中...')
  leave()
  await step
  expect([seen.loading, seen.toasts]).toEqual([undefined, []])
})
