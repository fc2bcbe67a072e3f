import { expect, test } from 'vitest'
import { templateOf } from './templates'

test.each([
  [2, 1, 3], [3, 1, 2], [2, 4, 3], [3, 4, undefined], [1, 3, undefined], [3, 0, 1], [3, 3, 4], [0, 0, 1], [2, 9, undefined],
])('level %i, variant %i: template %s', (level, index, number) => {
  expect(templateOf({ level, index })?.number).toBe(number)
})
