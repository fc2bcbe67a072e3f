import { afterEach, expect, test, vi } from 'vitest'
import { checkTimestampDifference, getTypeByValue, type DictGroup } from './recruitDict'

test.each([
  ['unit', 4, '平方'],
  ['unit', '4', '平方'],
  ['duration', 6, '面议'],
  ['method', 0, ''],
  ['method', '', ''],
  ['method', 9, ''],
  ['salary', 1, ''],
])('%s %s reads "%s"', (group, code, text) => {
  expect(getTypeByValue(group as DictGroup, code)).toBe(text)
})

afterEach(() => vi.useRealTimers())

const at = (time: string) => new Date(time).getTime() / 1000
test.each([
  ['12:00', at('2027-03-05T11:30:00'), '在线'],
  ['12:00', at('2027-03-05T11:29:59'), '今日活跃'],
  ['12:00', at('2027-03-04T23:59:59'), '3天内活跃'],
  ['12:00', at('2027-03-02T00:00:00'), '3天内活跃'],
  ['12:00', at('2027-03-01T23:59:59'), '3天前活跃'],
  ['00:10', at('2027-03-04T23:50:00'), '在线'],
  ['12:00', undefined, '3天前活跃'],
])('at %s, active at %s: %s', (clock, time, label) => {
  vi.useFakeTimers({ now: new Date(`2027-03-05T${clock}:00`) })
  expect(checkTimestampDifference(time)).toBe(label)
})
