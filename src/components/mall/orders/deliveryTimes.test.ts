import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { daysFrom, slotsOf } from './deliveryTimes'

test.each([
  ['00:10', 13, '00:00-02:00', '0-0'],
  ['12:59', 7, '12:00-14:00', '0-6'],
  ['13:30', 6, '14:00-16:00', '0-7'],
  ['23:00', 1, undefined, undefined],
])('today at %s %i slots are left', (time, count, first, value) => {
  const slots = slotsOf(0, dayjs(`2026-05-08 ${time}`))
  expect([slots.length, slots[0]!.value, slots[1]?.mainText, slots[1]?.value]).toEqual([count, 'immediate', first, value])
})

test('days go on into the next month; all their slots are open', () => {
  const now = dayjs('2026-05-30 23:30')
  expect(daysFrom(now, 4).map(({ mainText, subText }) => mainText + subText)).toEqual([
    '今天(周六)',
    '明天(周日)',
    '6月1日(周一)',
    '6月2日(周二)',
  ])
  expect(slotsOf(2, now)).toHaveLength(12)
})
