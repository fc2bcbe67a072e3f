import { expect, test } from 'vitest'
import { runHook } from '@/testing/lifecycle'
import { seen } from '@/testing/uni'
import { openPage, usePageQuery } from './navigate'

test('opens a page with odd text, and a tab page', () => {
  openPage('search/work/index', { name: 'a&b#c%', searchType: undefined })
  openPage('pages/workList/index')
  expect(seen.moves).toEqual(['navigateTo /search/work/index?name=a%26b%23c%25', 'switchTab /pages/workList/index'])
})

test('a page that the app does not have yet gives a notice', () => {
  expect(openPage('pages_d/nowhere/index' as 'pages_c/index/index')).toBe(false)
  expect(seen.moves).toEqual([])
  expect(seen.toasts).toHaveLength(1)
})

test('query values take the type of their defaults, and bad ones the default', async () => {
  const query = usePageQuery('recruit/cityList/cityList')
  const activeList = encodeURIComponent(JSON.stringify([{ area_id: 2 }]))
  await runHook('load', { pageType: '2', isFirst: '1', onlySelectCity: 'x', activeList })
  expect(query).toEqual({ pageType: 2, isFirst: true, onlySelectCity: false, activeList: [{ area_id: 2 }] })
  await runHook('load', { pageType: 'x', activeList: 'null' })
  expect(query).toEqual({ pageType: 1, isFirst: false, onlySelectCity: false, activeList: [] })
})

test('a tab page gets the query that the switch drops', async () => {
  const query = usePageQuery('pages/workList/index')
  await runHook('load')
  openPage('pages/workList/index', { occupationType: 2 })
  await runHook('show')
  expect(query.occupationType).toBe(2)
})
