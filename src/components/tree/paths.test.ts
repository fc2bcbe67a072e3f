import { expect, test } from 'vitest'
import { hasLeaf, idsOf, nodesTo, pathOf, textOf, treeOf } from './paths'

const tree = treeOf(
  [
    {
      gc_name: '施工总承包',
      value: 1,
      children: [{ gc_name: '建筑工程', value: 2, children: [{ gc_name: '一级', value: 3, children: [] }] }],
    },
    { gc_name: '施工劳务', value: 4 },
  ],
  'gc_name',
  'value',
)

test('a chosen value is found again, whether it comes as number or text', () => {
  expect(textOf(pathOf(nodesTo(tree, '3')))).toBe('施工总承包/建筑工程/一级')
  expect(nodesTo(tree, 9)).toEqual([])
  expect(nodesTo(tree, 3).at(-1)).not.toHaveProperty('children')
})

test('paths are told apart by their leaves alone', () => {
  const walked = pathOf(nodesTo(tree, 3))
  const hit = [{ text: '施工总承包/建筑工程/一级', value: '3' }]
  expect(hasLeaf([walked], hit)).toBe(true)
  expect(hasLeaf([walked], pathOf(nodesTo(tree, 4)))).toBe(false)
  expect(idsOf([walked, [{ text: '专业承包/钢结构工程', value: '8,9' }]])).toBe('3,8,9')
})
