import { beforeEach, expect, test, vi } from 'vitest'
import { runHook } from '@/testing/lifecycle'
import { pages, seen } from '@/testing/uni'
import { leaveAfter, openPage, usePageQuery } from './navigate'

test.each([
  ['a page with odd text', ['/search/work/index', { name: 'a&b#c%', none: undefined }], 'navigateTo /search/work/index?name=a%26b%23c%25'],
  ['a tab page', ['pages/workList/index', {}], 'switchTab /pages/workList/index'],
])('opens %s', (_, [route, query], move) => {
  openPage(route as string, query as Record<string, unknown>)
  expect(seen.moves).toEqual([move])
})

test('a route that does not exist gives a notice', () => {
  expect(openPage('/pages/nowhere/index')).toBe(false)
  expect(seen.moves).toEqual([])
  expect(seen.toasts).toHaveLength(1)
})

test('query values take the type of their defaults, and bad ones the default', async () => {
  const query = usePageQuery({ id: 0, index: 5, name: '', isShare: false, list: [] as number[], filter: {} })
  const text = (value: unknown) => encodeURIComponent(JSON.stringify(value))
  await runHook('load', { id: '7', index: 'x', name: '50%', isShare: '1', list: text([1, 2]), filter: 'null' })
  expect(query).toEqual({ id: 7, index: 5, name: '50%', isShare: true, list: [1, 2], filter: {} })
})

test('a tab page gets the query that the switch drops', async () => {
  const query = usePageQuery({ occupationType: 1 })
  pages.splice(0, pages.length, 'pages/workList/index')
  await runHook('load')
  openPage('/pages/workList/index', { occupationType: 2 })
  await runHook('show')
  expect(query.occupationType).toBe(2)
})

beforeEach(() => void vi.useRealTimers())

test.each([
  ['still on top', () => {}, ['navigateBack']],
  ['left already', () => pages.pop(), []],
])('a page that is %s after its notice', (_, meanwhile, moves) => {
  vi.useFakeTimers()
  pages.push('pages/workList/index', 'recruit/myResume/index')
  leaveAfter(1000)
  meanwhile()
  vi.advanceTimersByTime(1000)
  expect(seen.moves).toEqual(moves)
})
