import { expect, test } from 'vitest'
import { firstFailure } from '@/composables/forms/useSubmit'
import { describeExpectation, joinRows, mergeRows, mobileChecks, salaryCheck, withFirstChoices } from './expectations'

const carpenter = { id: 3, job_name: '木工' }

test.each([
  [{}, '', ''],
  [{ method: 4, start_salary: '' }, '面议', ''],
  [{ method: 3, start_salary: 30, end_salary: 40, unit: 4 }, '30-40元/平方', ''],
  [{ job_cycle: 1, job_mode: 1, job_personnel: 1, job_level: 3 }, '', '长期、点工、个人、大工'],
  [{ job_cycle: 1, advantage: '能吃苦' }, '', '能吃苦'],
] as const)('%o reads "%s" and "%s"', (choices, salary, strengths) => {
  expect(describeExpectation({ ...carpenter, ...choices })).toEqual({ salary, strengths })
})

test('only a work type without choices gets the defaults', () => {
  expect(withFirstChoices(carpenter)).toMatchObject({ method: 4, advantage: '长短皆可、点包皆可、小工、个人' })
  const chosen = { ...carpenter, method: 1 }
  expect(withFirstChoices(chosen)).toBe(chosen)
})

test('the first work type without pay is named', () => {
  const rows = [
    { ...carpenter, method: 4 },
    { id: 4, job_name: '瓦工' },
    { id: 5, job_name: '电工' },
  ]
  expect(firstFailure([salaryCheck(rows)])).toBe('请选择“瓦工”的期望薪资')
  expect(firstFailure([salaryCheck(rows.slice(0, 1))])).toBeUndefined()
})

test.each([
  [undefined, '请输入您的联系方式'],
  ['12800000001', '请输入正确的联系方式'],
  ['138000000011', '请输入正确的联系方式'],
  ['19900000001', undefined],
])('the phone number %s: %s', (mobile, notice) => {
  expect(firstFailure(mobileChecks(mobile, '请输入正确的联系方式'))).toBe(notice)
})

const daily = (id: number, pay: number) => ({ id, job_name: `${id}`, method: 1, start_salary: pay })
const bare = (id: number) => ({ id, job_name: `${id}` })

test('of what was picked only the new types join the others', () => {
  expect(joinRows([daily(1, 300)], [bare(1), bare(2)])).toEqual([daily(1, 300), bare(2)])
})

test.each([
  ['a change here counts', [daily(1, 300)], [daily(1, 300)], [daily(1, 500)], [daily(1, 500)]],
  ['so does one made elsewhere', [daily(1, 500)], [daily(1, 300)], [daily(1, 300)], [daily(1, 500)]],
  ['what was removed here is gone', [daily(1, 300), daily(2, 300)], [daily(1, 300), daily(2, 300)], [daily(2, 300)], [daily(2, 300)]],
  ['what was removed elsewhere too', [], [daily(1, 300)], [daily(1, 300), bare(2)], [bare(2)]],
  ['what was added elsewhere stays', [daily(1, 300), daily(2, 300)], [daily(1, 300)], [], [daily(2, 300)]],
  ['a new type keeps the pay that it has got elsewhere', [daily(1, 300)], [], [bare(1)], [daily(1, 300)]],
])('%s', (_, stored, before, after, merged) => {
  expect(mergeRows(stored, before, after)).toEqual(merged)
})
