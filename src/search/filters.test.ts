import { beforeEach, expect, test, vi } from 'vitest'
import { bandOf, boundsOf, CUSTOM, readJobFilter } from './jobFilter'
import { activityAt, choicesOf, filterOf, toggleDuty } from './workerFilter'

const DAY = 86_400
const noon = new Date('2027-03-05T12:00:00').getTime()
beforeEach(() => void vi.useFakeTimers({ now: noon }))

test.each([
  [{}, ','],
  [{ start_salary: '0', end_salary: '3000' }, '0,3000'],
  [{ start_salary: 3000, end_salary: 5000 }, '3000,5000'],
  [{ start_salary: 10000, end_salary: 11000 }, CUSTOM],
])('a job filter with %o lights the band %s', (filter, band) => {
  expect(bandOf(readJobFilter(filter))).toBe(band)
})

test('a band gives its bounds, none for any', () => {
  expect(boundsOf('3000,5000')).toEqual({ start_salary: '3000', end_salary: '5000' })
  expect(boundsOf(',')).toEqual({ start_salary: '', end_salary: '' })
})

test('a worker filter comes back as it was made', () => {
  const filter = {
    member_age: '20,45',
    member_sex: '2',
    duty_time: '2,1',
    min_active_time: noon / 1000 - 180,
    min_salary: '3000',
    max_salary: '5000',
    no_call_day: '14',
  }
  expect(filterOf(choicesOf(filter))).toEqual(filter)
})

test.each([
  ['16,99', [16, 65]],
  ['x,', [16, 65]],
  ['16,16', [16, 16]],
])('the ages %s set the thumbs to %o', (member_age, ages) => {
  expect(choicesOf({ member_age }).ages).toEqual(ages)
})

const midnight = new Date('2027-03-05T00:00:00').getTime() / 1000
test.each([
  ['just now', noon / 1000 - 3600, 'just_now'],
  ['since midnight', midnight, 'today'],
  ['3 days ago', noon / 1000 - 3 * DAY, '3_days'],
  ['3 days and 2 hours ago', noon / 1000 - 3 * DAY - 7200, '7_days'],
  ['20 days ago', noon / 1000 - 20 * DAY, '30_days'],
])('active %s lights its choice', (_, time, activity) => {
  expect(activityAt(time)).toBe(activity)
})

test('availability keeps the order of taps, and "any" stands alone', () => {
  const taps = ['2', '1', '2', '1', '3', '']
  const states = taps.map(
    (
      (chosen) => (tap: string) =>
        (chosen = toggleDuty(chosen, tap)).join()
    )(['']),
  )
  expect(states).toEqual(['2', '2,1', '1', '', '3', ''])
})
