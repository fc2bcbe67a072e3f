import { expect, test } from 'vitest'
import type { WorkerJobType } from '@/api/types/workers'
import { givenName, sexAndAge, shownName, strengths, wishedPay } from './resumeTexts'

test.each([
  [{ name: '王建国', member_name: '老王' }, '王**'],
  [{ member_name: '老王' }, '老王'],
  [{ member_sex: 2 }, '女士'],
  [{}, '先生'],
])('%o is called "%s"', (person, name) => expect(shownName(person)).toBe(name))

test.each([
  ['老王', '老王'],
  ['王建国', '王**'],
])('the poster of 王建国, who goes by %s, names %s', (member_name, name) => {
  expect(givenName({ name: '王建国', member_name })).toBe(name)
})

test.each([
  [{ member_sex: 1, member_age: 42 }, '男 · 42岁'],
  [{ member_sex: 2, member_age: 0 }, '女'],
  [{ member_sex: 0, member_age: 30 }, '30岁'],
])('%o reads "%s"', (person, text) => expect(sexAndAge(person)).toBe(text))

const wish = (fields: Partial<WorkerJobType>) => fields as WorkerJobType
test.each([
  [{ method: 1, start_salary: 300, end_salary: 400, unit: 1 }, '300 - 400元/日'],
  [{ method: 1, start_salary: 0, end_salary: 400, unit: 1 }, ''],
  [{ method: 4, start_salary: '' as const, end_salary: '' as const }, '面议'],
])('pay of %o reads "%s"', (fields, text) => expect(wishedPay(wish(fields))).toBe(text))

test('strengths name what is known', () => {
  expect(strengths(wish({ job_cycle: 1, job_level: 3 }))).toBe('长期、大工')
  expect(strengths(wish({}))).toBe('暂无职业优势')
})
