import { expect, test } from 'vitest'
import { arrange } from './groups'

const area = (area_id: number) => ({ area_id, area_name: '', type_id: 1, img: '' })

test('types and areas come in the order wished, the own province first, unknown ones last', () => {
  const type = (type_id: number, ...areas: number[]) => ({ type_id, job_name: '', city: areas.map(area) })
  const groups = { city_order: [3, 2], job_type_order: [8, 7], list: [type(9), type(7, 9, 2, 3, 5), type(8)] }
  const arranged = arrange(groups, 2)
  expect(arranged.map(({ type_id }) => type_id)).toEqual([8, 7, 9])
  expect(arranged[1]!.city.map(({ area_id }) => area_id)).toEqual([2, 3, 9, 5])
})
