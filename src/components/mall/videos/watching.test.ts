import { expect, test } from 'vitest'
import { clock, isLastSecond, partAt, placeAt } from './watching'

test.each([
  [59.4, '00:59'],
  [59.6, '01:00'],
  [60, '01:00'],
  [61.7, '01:01'],
  [65, '01:05'],
])('%s seconds read "%s"', (seconds, text) => expect(clock(seconds)).toBe(text))

test.each([
  [1820, 3],
  [1740, 2],
])('a list that rests at %s shows video %s', (offset, index) => expect(placeAt(offset, 700)).toBe(index))

test('the last second begins half a second early', () => {
  expect([4.4, 4.6, 5.4, 5.6].map((time) => isLastSecond(time, 6))).toEqual([false, true, true, false])
})

test('a finger beside the bar is at its end', () => {
  expect([-5, 195, 400].map((x) => partAt(x, 390))).toEqual([0, 0.5, 1])
})
