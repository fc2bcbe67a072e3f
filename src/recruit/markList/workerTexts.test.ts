import { expect, test } from 'vitest'
import { politeName, wish } from './workerTexts'

test.each([
  [{ name: '王建国', member_name: '老王', member_sex: 1 }, '王先生'],
  [{ member_name: '李梅', member_sex: 2 }, '李女士'],
  [{ member_sex: 2 }, '工友'],
])('a worker with %o is called "%s"', (worker, name) => {
  expect(politeName(worker)).toBe(name)
})

const pay = { job_name: '木工', method: 1, start_salary: 300, end_salary: 400, unit: 1 }
test.each([
  [[], '-', ''],
  [null, '-', ''],
  [[pay, { job_name: '瓦工' }], '木工/瓦工', '300-400元/日'],
  [[{ ...pay, method: 4 }], '木工', '面议'],
  [[{ ...pay, start_salary: '', end_salary: '' }], '木工', ''],
])('the work types %o read "%s" and "%s"', (type, work, text) => {
  expect(wish({ type: type as never })).toEqual({ work, pay: text })
})
