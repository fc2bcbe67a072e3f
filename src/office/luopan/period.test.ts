import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { customPeriod, endedQuarters, lastMonths, lastWeek, periodName, quarterPeriod, yearPeriod } from './period'

const range = ({ start, end }: ReturnType<typeof lastWeek>) => `${start} ${end}`
const at = (time: string) => dayjs(time)

test.each([
  [lastWeek(at('2024-07-31T07:00')), '2024-07-25 2024-07-31'],
  [lastMonths(at('2024-07-31T07:00')), '2024-02-01 2024-07-31'],
  [lastMonths(at('2025-03-01T07:00')), '2024-10-01 2025-03-31'],
  [yearPeriod(2023), '2023-01-01 2023-12-31'],
  [quarterPeriod(2024, 1), '2024-01-01 2024-03-31'],
  [quarterPeriod(2024, 2), '2024-04-01 2024-06-30'],
  [customPeriod('2023-11', '2024-02'), '2023-11-01 2024-02-29'],
])('%o is %s', (period, expected) => {
  expect(range(period)).toBe(expected)
})

test('only quarters that have ended are offered', () => {
  const today = at('2025-08-15')
  expect([2024, 2025, 2026].map((year) => endedQuarters(year, today))).toEqual([4, 2, 0])
  expect(endedQuarters(2025, at('2025-02-01'))).toBe(0)
})

test('a period is named by its year and quarter', () => {
  expect([yearPeriod(2023), quarterPeriod(2024, 2)].map(periodName)).toEqual(['2023年', '2024年二季度'])
})
