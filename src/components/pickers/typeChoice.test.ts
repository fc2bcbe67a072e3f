import { expect, test } from 'vitest'
import { findTypes, toggleType } from './typeChoice'

const tree = [
  {
    id: 1,
    job_name: '建筑工程',
    children: [
      {
        id: 2,
        job_name: '主体',
        children: [
          { id: 3, job_name: '木工' },
          { id: 4, job_name: '钢筋工' },
        ],
      },
    ],
  },
  {
    id: 5,
    job_name: '装饰装修',
    children: [
      { id: 6, job_name: '油漆', children: [{ id: 7, job_name: '油漆工' }] },
      {
        id: 8,
        job_name: '木作',
        children: [
          { id: 9, job_name: '橱柜工' },
          { id: 10, job_name: '装修木工' },
        ],
      },
    ],
  },
]
const outline = (text: string) =>
  findTypes(tree, text).map(({ job_name, groups }) => [job_name, ...groups.flatMap(({ types }) => types.map((type) => type.job_name))])

test.each([
  [
    '',
    [
      ['建筑工程', '木工', '钢筋工'],
      ['装饰装修', '油漆工', '橱柜工', '装修木工'],
    ],
  ],
  [
    '木工',
    [
      ['建筑工程', '木工'],
      ['装饰装修', '装修木工'],
    ],
  ],
  ['油漆', [['装饰装修', '油漆工']]],
  ['电焊', []],
])('a search for "%s" finds %o', (text, found) => {
  expect(outline(text)).toEqual(found)
})

test('a pick made in a search carries its place in the whole tree', () => {
  const [type] = findTypes(tree, '装修木工')[0]!.groups[0]!.types
  expect(type).toEqual({ id: 10, job_name: '装修木工', active: true, activeIndex: 1, index_: 1, indexs_: 1 })
})

test("a caller's entry is known by its id and keeps its fields", () => {
  const entry = { id: 3, job_name: '木工', method: 1 }
  expect(toggleType([entry], { id: 4, job_name: '钢筋工' })[0]).toBe(entry)
  expect(toggleType([entry], { id: 3, job_name: '木工' })).toEqual([])
})
