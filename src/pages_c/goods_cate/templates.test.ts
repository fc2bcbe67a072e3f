import { expect, test } from 'vitest'
import { groupsOf, templateOf } from './templates'

test.each([
  [2, 1, 3],
  [3, 1, 2],
  [2, 4, 3],
  [3, 4, undefined],
  [1, 3, undefined],
  [3, 0, 1],
  [3, 3, 4],
  [0, 0, 1],
  [2, 9, undefined],
])('level %i, variant %i: template %s', (level, index, number) => {
  expect(templateOf({ level, index })?.number).toBe(number)
})

test('shows as many levels as the operator wants', () => {
  const third = { id: 3, pid: 2, cate_name: '', pic: '' }
  const second = { ...third, id: 2, pid: 1, children: [third] }
  const top = { ...third, id: 1, pid: 0, children: [second] }
  expect([1, 2, 3].map((level) => groupsOf([top], top, level))).toEqual([
    [{ cells: [top] }],
    [{ cells: [second] }],
    [{ title: second, cells: [third] }],
  ])
})
