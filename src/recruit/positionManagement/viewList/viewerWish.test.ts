import { expect, test } from 'vitest'
import { viewerWish } from './viewerWish'

const type = { job_name: '木工', method: 1, start_salary: 300, end_salary: 400, unit: 1 }

test.each([
  [{}, { work: '木工', pay: '300-400元/日' }],
  [{ start_salary: 0 }, { work: '木工', pay: '' }],
  [
    { method: 4, start_salary: '', end_salary: '' },
    { work: '木工', pay: '面议' },
  ],
  [{ job_name: '' }, { work: '', pay: '300-400元/日' }],
])('a viewer with %o looks for %o', (change, wish) => expect(viewerWish({ type: [{ ...type, ...change }] as never })).toEqual(wish))

test('a viewer without a work type, or with one in words', () => {
  expect(viewerWish({ type: [] })).toEqual({ work: '', pay: '' })
  expect(viewerWish({ workType: '木工/瓦工', type: [] })).toEqual({ work: '木工/瓦工', pay: '' })
})
