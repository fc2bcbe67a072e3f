import { expect, test } from 'vitest'
import { amountIn } from './amount'

test.each([
  ['1200', '1200'],
  ['¥1,200.50', '1200.50'],
  ['0012.345', '12.34'],
  ['.5', '0.5'],
  ['12.', '12.'],
  ['12。5', '12.5'],
  ['12．5', '12.5'],
  ['１２００', '1200'],
  ['0', '0'],
  ['', ''],
  // Nothing yet, and no 0.
  ['.', '.'],
  ['12元5角', undefined],
  ['12，5', undefined],
  ['-5', undefined],
  ['1.2.3', undefined],
  ['十二', undefined],
])('"%s" spells %s', (typed, amount) => expect(amountIn(typed)).toBe(amount))

test('no more digits than there is room for', () => expect(amountIn('123456789.5', 2, 8)).toBe('12345678.5'))

test('whole numbers have no point', () => expect(amountIn('12.5', 0)).toBeUndefined())
