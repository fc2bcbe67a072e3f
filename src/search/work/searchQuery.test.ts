import { expect, test } from 'vitest'
import { anyJob } from '../jobFilter'
import { anyWorker, choicesOf, filterOf } from '../workerFilter'
import { emptySearch, isNarrowed, jobQuery, workerQuery } from './searchQuery'

const types = [
  { id: 7, job_name: '木工' },
  { id: 9, job_name: '瓦工' },
]

test.each([
  [{}, ''],
  [{ chip: 5, types }, '5,7,9'],
  [{ chip: 7, types }, '7,9'],
  [{ types }, '7,9'],
])('posts are asked with %o as work types "%s"', (search, work_id) => {
  expect(jobQuery({ ...emptySearch(), ...search }, 1, 10).work_id).toBe(work_id)
})

test('workers are asked for without bounds until the filter page has answered', () => {
  const search = { ...emptySearch(), keyword: '瓦工' }
  expect(workerQuery(search, 1, 10)).toMatchObject({ keyword: '瓦工', member_age: '0,99', member_sex: 0 })
  expect(workerQuery({ ...search, workerFilter: anyWorker }, 1, 10)).toMatchObject(anyWorker)
})

test('only a filter that leaves something out is marked', () => {
  expect(isNarrowed(null, anyWorker)).toBe(false)
  expect(isNarrowed(filterOf(choicesOf({})), anyWorker)).toBe(false)
  expect(isNarrowed({ ...anyJob, method: '1' }, anyJob)).toBe(true)
})
