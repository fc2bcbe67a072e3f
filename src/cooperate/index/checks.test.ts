import { expect, test } from 'vitest'
import { newProject, type Project } from '../project'
import { gapsIn, progressOf } from './checks'

const complete: Partial<Project> = {
  pro_name: '安置房二期',
  company_address: '山东省济南市',
  qualificationsList: [[{ text: '一级', value: 4 }]],
  bid_date: '待定',
}

test.each<[string, Partial<Project>, string[], number]>([
  ['a public tender without sum and files', complete, [], 71],
  ['one with everything', { ...complete, bid_price: '5000000', files: ['a.pdf'] }, [], 100],
  ['an empty one', { bid_date: '待定' }, ['pro_name', 'company_address', 'qualifications'], 29],
  ['a project of an enterprise that is named by blanks', { ...complete, company_type: 1, pro_unit: ' ' }, ['pro_unit'], 67],
  ['joint building, which has no date', { ...complete, company_type: 1, pro_unit: '宏远', type: 2, bid_date: '' }, [], 75],
])('%s', (_, fields, keys, progress) => {
  const project = { ...newProject(), ...fields }
  const gaps = gapsIn(project, false)
  expect(gaps.map(([key]) => key)).toEqual(keys)
  expect(progressOf(project, gaps)).toBe(progress)
})

test('a barred company is told of last', () => {
  expect(gapsIn({ ...newProject(), ...complete, pro_name: '' }, true).map(([key]) => key)).toEqual(['pro_name', 'company_black'])
})
