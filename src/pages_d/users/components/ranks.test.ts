import { expect, test } from 'vitest'
import { ranked } from './ranks'

test('equals share a place, and the next one follows without a gap', () => {
  const rows = [
    { id: 9, value: '5.00' },
    { id: 3, value: 5 },
    { id: 1, value: 3 },
    { id: 2, value: 12 },
  ]
  expect(ranked(rows).map(({ id, rank }) => [id, rank])).toEqual([
    [2, 1],
    [3, 2],
    [9, 2],
    [1, 3],
  ])
})
