import { expect, test } from 'vitest'
import { headerLook, shortcutsOf } from './shortcuts'

test('shows the shortcuts that the operator has chosen', () => {
  expect(shortcutsOf([5, 99, 2]).map(({ label }) => label)).toEqual(['浏览记录', '积分'])
  expect(shortcutsOf(null)).toHaveLength(4)
  expect([headerLook(4).below, headerLook(undefined).below]).toEqual(['commission', 'vip'])
})
