import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { daysText, rangeBetween, rangeOf, type Span, type TimeRange } from './timeRange'

const textOf = ({ start, stop }: TimeRange) => [start, stop].map((time) => dayjs.unix(time).format('MM-DD HH:mm:ss')).join(' ')
const today = dayjs('2027-02-03T15:00')

test.each<[Span, string]>([
  ['today', '02-03 00:00:00 02-03 23:59:59'],
  ['yesterday', '02-02 00:00:00 02-02 23:59:59'],
  ['seven', '01-28 00:00:00 02-03 23:59:59'],
  ['month', '02-01 00:00:00 02-28 23:59:59'],
])('%s lasts from %s', (span, text) => expect(textOf(rangeOf(span, today))).toBe(text))

test('all time has no ends', () => expect(rangeOf('all', today)).toEqual({ start: 0, stop: 0 }))

test.each([
  [['2027-01-28', '2027-02-03'], '01-28 00:00:00 02-03 23:59:59', '01/28-02/03'],
  [['2027-02-03', '2027-01-28'], '01-28 00:00:00 02-03 23:59:59', '01/28-02/03'],
  [['2027-02-03', '2027-02-03'], '02-03 00:00:00 02-03 23:59:59', '02/03'],
  [['2027-02-03', ''], '02-03 00:00:00 02-03 23:59:59', '02/03'],
])('the days %j', (days, text, shown) => {
  expect(textOf(rangeBetween(...days))).toBe(text)
  expect(daysText(...days)).toBe(shown)
})
