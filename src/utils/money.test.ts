import { expect, test } from 'vitest'
import { earnedAmount, formatMoney } from './money'

test.each([
  [21460000, '21,460,000'],
  ['9.90', '9.90'],
  ['.5', '0.50'],
  [1234.567, '1,234.57'],
  [999.999, '1,000.00'],
  [-1500, '-1,500'],
  ['无上限', '无上限'],
  [undefined, ''],
])('%s yuan read "%s"', (amount, text) => expect(formatMoney(amount)).toBe(text))

test.each([
  [0, '0.00'],
  ['0', '0.00'],
  ['1200.5', '1,200.50'],
  ['', '--'],
  [undefined, '--'],
])('who has earned %s yuan reads "%s"', (amount, text) => expect(earnedAmount(amount)).toBe(text))
