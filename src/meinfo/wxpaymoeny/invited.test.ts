import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { lastMonth } from './invited'

test.each([
  ['2027-03-31', '2027-02-28'],
  ['2028-03-31', '2028-02-29'],
  ['2027-01-15', '2026-12-15'],
])('the month before %s begins on %s', (end, start) => {
  expect(lastMonth(dayjs(end))).toEqual({ start, end })
})
