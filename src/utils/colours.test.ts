import { expect, test } from 'vitest'
import { paled, readable } from './colours'

test.each([
  ["a shop's blue under white", ['#fff', '#3C7AFF'], ['#fff', '#266bff']],
  ['yellow on white', ['#ffd000', '#ffffff'], ['#8c7200', '#ffffff']],
  ['grey on white', ['rgb(153, 153, 153)', '#fff'], ['#767676', '#fff']],
  ['what can be read', ['#333', '#fff'], ['#333333', '#fff']],
  ['no colours', ['gold', 'none'], ['gold', 'none']],
])('%s', (_, [words, ground], result) => expect(readable(words!, ground!)).toEqual(result))

test('a pale shade', () => expect(paled('#3C7AFF', 0.1)).toBe('#ecf2ff'))
