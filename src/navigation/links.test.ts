import { expect, test } from 'vitest'
import { seen } from '@/testing/uni'
import { openLink } from './links'

test.each([
  ['/search/work/index?name=%E6%9C%A8%E5%B7%A5&x=%', ['navigateTo /search/work/index?name=%E6%9C%A8%E5%B7%A5&x=%25']],
  ['pages/workList/index', ['switchTab /pages/workList/index']],
  ['/pages/nowhere/index', []],
  ['constructor', []],
  ['https://example.com/a', ['navigateTo /pages/webView/webView?url=https%3A%2F%2Fexample.com%2Fa']],
  ['http://example.com/a', []],
  ['javascript:alert(1)', []],
  ['//example.com', []],
  ['', []],
])('the address "%s" from outside opens %j', (address, moves) => {
  expect(openLink(address)).toBe(moves.length > 0)
  expect(seen.moves).toEqual(moves)
})
