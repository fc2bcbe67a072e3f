import dayjs from 'dayjs'
import { expect, test, vi } from 'vitest'
import { chatTime, noteServerTime, nowSeconds } from './time'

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

test.each([
  ['an hour fast', 3600],
  ['an hour slow', -3600],
  ['right', 0],
])('a phone whose clock is %s counts by that of the servers', (_, wrong) => {
  const server = Date.UTC(2026, 4, 9, 8, 30, 15, 700)
  vi.useFakeTimers({ now: server + wrong * 1000 })
  const sent = Date.now()
  vi.advanceTimersByTime(400)
  noteServerTime('Sat, 09 May 2026 08:30:15 GMT', sent)
  expect(Math.abs(nowSeconds() - (server + 400) / 1000)).toBeLessThan(1.5)
  vi.useRealTimers()
})
