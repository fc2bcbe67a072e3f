import { expect, test } from 'vitest'
import { axisFor } from './chartLook'

test.each([
  [59_000, 3, 60_000],
  [47, 5, 50],
  [12, 3, 15],
  [3, 3, 3],
  [0, 1, 1],
])('values up to %i stand on an axis of %i steps up to %i', (highest, splitNumber, max) => {
  expect(axisFor(highest)).toEqual({ splitNumber, max })
})
