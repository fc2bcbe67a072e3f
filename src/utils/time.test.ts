import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { chatTime } from './time'

const now = dayjs('2026-05-09 09:41')

test.each([
  ['2026-05-09 00:05', '今天 00:05'],
  ['2026-05-08 23:59', '昨天 23:59'],
  ['2026-05-07 20:17', '05月07日 20:17'],
  ['2025-12-31 08:15', '12月31日 08:15'],
  ['2025-05-31 08:15', '2025年05月31日 08:15'],
  // A phone whose clock is slow.
  ['2026-05-10 00:01', '05月10日 00:01'],
])('%s reads %s', (time, text) => {
  expect(chatTime(dayjs(time).unix(), now)).toBe(text)
})
