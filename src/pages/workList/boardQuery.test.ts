import { expect, test } from 'vitest'
import { emptyFilter, jobListQuery, resumeListQuery, SUBCONTRACT_ZONE, URGENT_ZONE, workerFilterCount } from './boardQuery'

const types = (...ids: number[]) => ids.map((id) => ({ id, job_name: '' }))

test.each([
  ['nothing chosen', {}, { work_id_arr_str: '', position_type: 1, is_hiring: 0, lat: '39.909187', lng: '116.397455' }],
  ['a tab and the filter', { work_id: '7', types: types(8, 9) }, { work_id_arr_str: '7,8,9' }],
  ['the filter alone', { types: types(8) }, { work_id_arr_str: '8' }],
  ['the urgent zone', { zone: URGENT_ZONE }, { position_type: 1, is_hiring: 1 }],
  [
    'the subcontract zone after a work type',
    { zone: SUBCONTRACT_ZONE, work_id: '7' },
    { position_type: 2, is_hiring: 0, work_id_arr_str: '7' },
  ],
  ['a recommended work type', { zone: 7, work_id: '7' }, { position_type: 1, is_hiring: 0, work_id_arr_str: '7' }],
])('posts with %s', (_, chosen, expected) => {
  expect(jobListQuery({ ...emptyFilter(), ...chosen }, 1, 10)).toMatchObject(expected)
})

test('workers are asked for by the own post, not by the job tab', () => {
  const filter = { ...emptyFilter(), work_id: '7', job_type_id: '8,9' }
  expect(resumeListQuery(filter, 2, 10)).toMatchObject({ page: 2, job_type_id: '8,9', area_ids: 2, lat: '39.909187', member_age: '0,99' })
})

test('the filter chip counts what differs from 不限', () => {
  expect(workerFilterCount(emptyFilter())).toBe(0)
  expect(workerFilterCount({ ...emptyFilter(), is_real_name: 2, member_age: '21,25' })).toBe(2)
})
