import { expect, test } from 'vitest'
import { moveThumb, nearestThumb, snap, type Range } from './range'

test.each([
  [{ min: 16, max: 65, step: 1 }, 30.5, 31],
  [{ min: 16, max: 65, step: 1 }, 3, 16],
  [{ min: 16, max: 65, step: 1 }, 80, 65],
  [{ min: 0.1, max: 1, step: 0.1 }, 0.33, 0.3],
])('on the scale %o, %d is %d', (scale, value, snapped) => {
  expect(snap(value, scale)).toBe(snapped)
})

test.each<[Range, number, 0 | 1]>([
  [[20, 40], 28, 0],
  [[20, 40], 31, 1],
  [[20, 40], 30, 0],
  [[30, 30], 30, 1],
  [[30, 30], 29, 0],
])('with thumbs at %o a touch at %d takes thumb %d', (range, value, thumb) => {
  expect(nearestThumb(value, range)).toBe(thumb)
})

test('the thumbs do not pass each other', () => {
  expect(moveThumb([20, 40], 0, 50)).toEqual([40, 40])
  expect(moveThumb([20, 40], 1, 10)).toEqual([20, 20])
})
