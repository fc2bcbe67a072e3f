import { expect, it, vi } from 'vitest'
import { effectScope, shallowRef } from 'vue'
import { useCardBlocks } from './useCardBlocks'

it('draws all rows in time, and renews only the block of a changed row', () => {
  vi.useFakeTimers()
  const rows = shallowRef(Array.from({ length: 8 }, (_, id) => ({ id, seen: false })))
  const scope = effectScope()
  const blocks = scope.run(() => useCardBlocks(() => rows.value))!
  expect(blocks.value.flat().length).toBeLessThan(8)
  vi.runAllTimers()
  const before = blocks.value
  expect(before.flat()).toEqual(rows.value)

  rows.value = rows.value.map((row) => (row.id === 4 ? { ...row, seen: true } : row))
  expect(blocks.value.flat()).toEqual(rows.value)
  expect(blocks.value.map((block, index) => block === before[index])).toEqual([true, false, true])

  rows.value = rows.value.slice(0, 1)
  expect(blocks.value.flat()).toEqual(rows.value)
  scope.stop()
  vi.useRealTimers()
})
