import { expect, test } from 'vitest'
import { seededRandom } from '../core/random'
import { inventBankCard, isBankCard } from './bankCards'
import { inventCreditCode, isCreditCode } from './creditCodes'
import { inventPerson, isIdNumber } from './people'

const random = seededRandom('numbers')

test.each([
  ['ID numbers', isIdNumber, '11010519491231002X', () => inventPerson(random).idNumber],
  ['credit codes', isCreditCode, '91350100M000100Y43', () => inventCreditCode(random, '济南市')],
  ['bank cards', isBankCard, '6200000000000005', () => inventBankCard(random, '济南市').number],
])('%s end in the right check digit', (_, isRight, known, invent) => {
  expect(isRight(known)).toBe(true)
  expect(isRight(known.replace(/\d/, (digit) => String((Number(digit) + 1) % 10)))).toBe(false)
  for (let count = 0; count < 100; count++) expect(invent()).toSatisfy(isRight)
})
