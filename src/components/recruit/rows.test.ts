import { expect, test } from 'vitest'
import { jobTitle, workerName, workerWish } from './rows'

const job = {
  is_self: 1,
  position_name: '急招两名瓦工',
  city_value: '济南市',
  city_text: '历下区',
  type_name: '瓦工',
  position_type: 1 as const,
}
test.each([
  [{}, '济南市历下区招瓦工'],
  [{ position_type: 2 as const }, '济南市历下区招瓦工分包'],
  [{ is_self: 6 }, '急招两名瓦工'],
])('a post with %o is titled "%s"', (change, title) => {
  expect(jobTitle({ ...job, ...change })).toBe(title)
})

test.each([
  [{ real_name: '王建国' }, '王**'],
  [{ real_name: '王' }, '王'],
  [{ member_name: '老王' }, '老王'],
  [{ member_sex: 2 }, '女生'],
  [{}, '先生'],
])('a worker with %o is called "%s"', (worker, name) => {
  expect(workerName(worker)).toBe(name)
})

const types = [{ job_name: '木工' }, { job_name: '瓦工' }]
test.each([
  [{ area_arr: ['历下区'], job_type_arr: types, method: 1, job_type_price: '300元/天' }, '历下区 · 木工/瓦工', '300元/天'],
  [{ job_type_arr: types, method: 4, job_type_price: '0元' }, '木工/瓦工', '面议'],
  [{ area_arr: ['历下区'], method: 4 }, '历下区', '面议'],
])('wishes %o read "%s" and "%s"', (wish, work, pay) => {
  expect(workerWish(wish)).toEqual({ work, pay })
})
