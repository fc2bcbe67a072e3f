import { expect, test } from 'vitest'
import { digitsIn } from './digits'

test.each([
  ['138 0000 0001', 11, '13800000001'],
  ['+86 138-0000-0001', 11, '13800000001'],
  ['电话：008613800000001', 11, '13800000001'],
  ['138000000012', 11, '13800000001'],
  ['8613', 11, '8613'],
  ['6217 8613 8000 0000 123', 19, '6217861380000000123'],
])('"%s" holds a number', (text, most, number) => expect(digitsIn(text, most)).toBe(number))
