import { expect, test } from 'vitest'
import { untilToday } from './dateRange'

test.each([
  ['2027-01-05', { days: 7 }, '2026-12-29'],
  ['2027-05-15', { months: 1 }, '2027-04-15'],
  ['2027-05-31', { months: 1 }, '2027-05-01'],
  ['2027-03-31', { months: 1 }, '2027-03-03'],
  ['2028-02-29', { years: 1 }, '2027-03-01'],
])('on %s, %o ago was %s', (today, span, start) => {
  expect(untilToday(span, new Date(`${today}T12:00`))).toEqual({ start, end: today })
})
