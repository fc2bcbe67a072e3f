import { expect, test } from 'vitest'
import { scoreOf } from './score'

type Resume = Parameters<typeof scoreOf>[0]

const empty: Resume = { workType: [], workCity: [], projects: [], isRealName: false }
const mason = { id: 1, job_name: '瓦工', method: 4, job_level: 3 }
const complete = {
  ...empty,
  workCity: [{ area_id: 370100 }],
  workType: [mason],
  member_introduce: '干了十年瓦工',
  member_certificate: ['/a.png'],
  projects: [{ project_images: '' }, { project_images: '/b.png' }],
  isRealName: true,
  member_age: 40,
  member_sex: 1,
  member_mobile: '13800000002',
} as Resume

test.each<[string, Partial<Resume>, number, string[]]>([
  ['everything', {}, 100, []],
  ['a type without pay', { workType: [mason, { ...mason, id: 2, method: 0 }] }, 90, ['期望薪资']],
  ['a type without strengths', { workType: [mason, { id: 2, job_name: '木工', method: 1 }] }, 90, ['职业优势']],
  ['strengths in words alone', { workType: [{ id: 1, job_name: '瓦工', method: 4, advantage: '能看图' }] }, 100, []],
  ['no types: their pay and strengths are not named', { workType: [] }, 75, ['求职期望']],
  ['no projects: their pictures are not named', { projects: [] }, 75, ['项目经验(文字)']],
  ['projects without pictures', { projects: [{ project_images: '' }] }, 90, ['项目经验(图片)']],
  ['a name verified earlier', { isRealName: false, bank_real_name: '周建国' }, 100, []],
])('%s', (_, change, percent, missing) => {
  expect(scoreOf({ ...complete, ...change })).toEqual({ percent, missing })
})

test('a phone number alone is worth five', () => {
  expect(scoreOf({ ...empty, member_mobile: '13800000002' }).percent).toBe(5)
})
