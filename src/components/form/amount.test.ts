import { expect, test } from 'vitest'
import { amountIn } from './amount'

test.each([
  ['1200', '1200'],
  ['0012.345元', '12.34'],
  ['.5', '0.5'],
  ['12.', '12.'],
  ['1.2.3', '1.23'],
  ['-7', '7'],
  ['0', '0'],
  ['', ''],
])('of "%s" stands "%s"', (typed, stands) => expect(amountIn(typed)).toBe(stands))

test('no more digits than there is room for', () => expect(amountIn('123456789.5', 2, 8)).toBe('12345678.5'))

test('whole numbers have no point', () => expect(amountIn('12.5', 0)).toBe('12'))
