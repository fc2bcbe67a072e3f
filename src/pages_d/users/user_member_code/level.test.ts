import { expect, test } from 'vitest'
import { faded, standing } from './level'

test.each([
  ['#abc', 'rgba(170,187,204, 0.4)'],
  ['#6A4FD0', 'rgba(106,79,208, 0.4)'],
  ['Gold', 'gold'],
])('%s fades to %s', (colour, result) => expect(faded(colour, 0.4)).toBe(result))

const levels = [
  { grade: 1, name: '普通', color: '#888', exp_num: 0, lack_exp_num: 100 },
  { grade: 2, name: '白银', color: '#999', exp_num: 400, lack_exp_num: 0 },
]

test.each([
  [1, { missing: 100, share: 75 }],
  [2, { missing: 0, share: 100 }],
])('level %i: %o', (grade, result) => expect(standing(levels, grade)).toMatchObject(result))

test('an unknown level is none', () => expect([standing(levels, 7), standing([], undefined)]).toEqual([undefined, undefined]))
