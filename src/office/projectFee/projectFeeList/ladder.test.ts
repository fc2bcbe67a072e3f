import { expect, test } from 'vitest'
import { firstFailure } from '@/composables/forms/useSubmit'
import { checksOf, extended, hasHole, ladderOf, platformRateOf, without } from './ladder'

const ladder = ladderOf([
  { startAmount: 0, endAmount: '500000', parentCompanyRate: 2 },
  { startAmount: 500_000, endAmount: '3000000', parentCompanyRate: 1.5 },
  { startAmount: 3_000_000, endAmount: '无上限', parentCompanyRate: 1 },
])
const bounds = (tiers: typeof ladder) => tiers.map(({ startAmount, endAmount }) => `${startAmount}-${endAmount}`)
const refusal = (tiers: typeof ladder) => firstFailure(checksOf(tiers))
const changed = (index: number, change: Partial<(typeof ladder)[number]>) =>
  ladder.map((tier, place) => (place === index ? { ...tier, ...change } : tier))

test('no tier leaves a gap behind, and the last one stays open', () => {
  expect(bounds(without(ladder, 1))).toEqual(['0-500000', '500000-'])
  expect(bounds(without(ladder, 2))).toEqual(['0-500000', '500000-'])
  const longer = extended(changed(2, { endAmount: '8000000.5' }))
  expect(bounds(longer)).toEqual(['0-500000', '500000-3000000', '3000000-8000000.5', '8000000.5-'])
  expect([hasHole(ladder), hasHole(changed(2, { endAmount: '8000000' })), hasHole([])]).toEqual([false, true, true])
})

test.each([
  ['nothing', ladder, undefined],
  ['an end that is missing', changed(0, { endAmount: '' }), '第一阶梯填写区间金额'],
  ['a rate that is missing', changed(2, { parentCompanyRate: '' }), '第三阶梯填写资质合作收费比例'],
  ['an end below its start', changed(1, { endAmount: '300000' }), '第二阶梯的起始金额必须小于区间金额'],
  ['not an end at its start', changed(1, { endAmount: '500000' }), undefined],
])('a ladder is refused for %s', (_, tiers, notice) => {
  expect(refusal(tiers)).toBe(notice)
})

test.each([
  ['2', 20, '0.40'],
  ['1', 20, '0.3'],
  ['1.5', 10, '0.3'],
  ['5', 10, '0.50'],
  ['1.15', 50, '0.58'],
  ['', 20, '0.3'],
  ['.', 20, '0.3'],
])('a company rate of %s%% at a service rate of %i%% gives the platform %s%%', (rate, service, expected) => {
  expect(platformRateOf(rate, service)).toBe(expected)
})
