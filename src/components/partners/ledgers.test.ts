import { expect, test } from 'vitest'
import { stageOf, sumOf } from './ledgers'

test.each([
  [['0.1', '0.2'], '0.30'],
  [['1993.36', ''], '1993.36'],
  [[undefined, 'x', '5'], '5.00'],
])('%o make %s yuan', (amounts, sum) => expect(sumOf(...amounts)).toBe(sum))

test.each([
  [0, 5, '未打款收益'],
  ['2', 5, '二次打款收益'],
  [6, 5, '收益'],
  [10, 10, '十次打款收益'],
  [undefined!, 10, '收益'],
])('payment %s of at most %s is called %s', (payment, last, stage) => expect(stageOf(payment, last)).toBe(stage))
