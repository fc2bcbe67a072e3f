import { expect, test } from 'vitest'
import type { OwnPost } from '@/api/types/jobs'
import type { Place } from '@/components/place/place'
import { boardArea, changesOf, draftOf, emptyPost, moveTo, openType, payText, postForm, retitle, switchKind } from './postDraft'

const lixia: Place = {
  name: '锦绣花园',
  address: '建设路8号',
  province: '山东省',
  city: '济南市',
  district: '历下区',
  province_id: 1,
  city_id: 2,
  area_id: 3,
  lng: '117.1',
  lat: '36.6',
}
const carpenter = { id: 4, job_name: '木工' }
const daily = { method: 1, start_salary: 200, end_salary: 300, unit: 1, people_num: 2, duration: 2 } as const

test.each([
  [{}, ''],
  [daily, '200 - 300元/日 | 日结'],
  [{ method: 3, start_salary: 10, end_salary: 20, unit: 4 }, '10 - 20元/平方 | 计量'],
  [{ method: 4, start_salary: '', end_salary: '', unit: 1 }, '面议'],
] as const)('pay of %o reads "%s"', (terms, text) => expect(payText(terms)).toBe(text))

test('the app writes the description until the member does', () => {
  const draft = emptyPost()
  moveTo(draft, lixia)
  expect(draft).toMatchObject({ address: '山东省济南市历下区锦绣花园', text: '' })
  draft.types = [carpenter, { id: 5, job_name: '钢筋工' }]
  retitle(draft)
  expect(draft.text).toBe('济南市历下区招木工、钢筋工')

  draft.text = '急招，包吃住'
  moveTo(draft, { ...lixia, district: '历城区' })
  expect(draft).toMatchObject({ text: '急招，包吃住', hidden_title: '济南市历城区招木工、钢筋工' })

  // Nobody publishes an empty one.
  expect(postForm({ ...draft, position_type: 2, text: '' }).text).toBe('济南市历城区招木工、钢筋工')
})

test('a change of kind and back loses nothing but the place of the tab', () => {
  const draft = { ...emptyPost(), mobile: '13800000003' }
  moveTo(draft, lixia)
  draft.types = [carpenter]
  switchKind(draft)
  expect(draft).toMatchObject({ position_type: 2, address: '', types: [], mobile: '13800000003' })
  switchKind(draft)
  expect(draft).toMatchObject({ position_type: 1, address: '山东省济南市历下区锦绣花园', types: [carpenter] })
})

test('the first work type without all its terms is open', () => {
  const done = { ...carpenter, ...daily }
  expect(openType([done, { ...done, id: 5, duration: undefined }])?.id).toBe(5)
  expect(openType([{ ...done, method: 4, start_salary: '' }])).toBeUndefined()
})

const stored = {
  position: {
    address: '山东省济南市历下区锦绣花园',
    lng: 117.1,
    lat: 36.6,
    text: '包吃住↵日结',
    hidden_title: '济南市历下区招木工',
    city_value: '济南市',
    city_text: '历下区',
    economize_area_id: 1,
    urban_area_id: 2,
    area_id: 3,
    position_type: 2,
    mobile: '13800000003',
    name: '陈志强',
    position_name: '锦绣花园',
    user_adress: '山东省',
  },
  position_type: [{ ...daily, id: 70, work_id: 4, type_name: '木工', active_index: 1, index: 2, indexs: 3, job_parent: 0 }],
} as unknown as OwnPost

test('a stored post that nobody has changed goes back as it was', () => {
  const draft = draftOf(stored)
  const form = postForm(draft)
  expect(form).toMatchObject({ position_type: 2, lng: 117.1, area_id: 3, text: '包吃住\n日结' })
  expect(JSON.parse(form.work)).toMatchObject([
    { work_id: 4, type_id: 70, active_index: 1, index: 2, indexs: 3, text: '200 - 300元/日 | 日结 | 3-5人 | 5-14天' },
  ])
  expect(changesOf(form, postForm(draftOf(stored))).keys).toEqual([])

  draft.mobile = '13900000003'
  draft.name = '陈工'
  expect(changesOf(form, postForm(draft))).toEqual({
    keys: ['mobile', 'name'],
    before: { name: '陈志强' },
    after: { name: '陈工' },
  })
})

test.each([
  ['its district', lixia, { area_id: 3, area_name: '历下区', area_deep: 3 }],
  ['its city where the tree lacks the district', { ...lixia, area_id: '' as const }, { area_id: 2, area_name: '济南市', area_deep: 2 }],
])('the board lists the workers of %s', (_, place, area) => expect(boardArea(place)).toMatchObject(area))
