import type { FeeTier } from '@/api/types/cooperation'
import type { EditedTier } from '@/api/types/fees'
import type { Check } from '@/composables/forms/useSubmit'
import { numberToChinese } from '@/utils/formatNumber'

const UNLIMITED = '无上限'

/** The least share of a project's sum that the platform takes, in percent. */
const LEAST_RATE = '0.3'

/** Each tier starts where the one before it ends. */
export const joined = (tiers: EditedTier[]): EditedTier[] =>
  tiers.map((tier, index) => ({ ...tier, startAmount: index ? tiers[index - 1]!.endAmount : '0' }))

const textOf = (value: unknown) => String(value ?? '')

export const ladderOf = (tiers: FeeTier[]): EditedTier[] =>
  joined(
    tiers.map(({ startAmount, endAmount, parentCompanyRate, platformRate }) => ({
      startAmount: textOf(startAmount),
      endAmount: endAmount === UNLIMITED ? '' : textOf(endAmount),
      parentCompanyRate: textOf(parentCompanyRate),
      platformRate: textOf(platformRate),
    })),
  )

/** Sums above the last tier's end would have no fee. */
export const hasHole = (tiers: EditedTier[]) => tiers.at(-1)?.endAmount !== ''

/** "12.5" → 1250: whole hundredths, which don't round. */
const hundredths = (text: string) => Math.round(Number(text) * 100)

/** The platform's share, which follows from the company's and from its service rate; both in percent. */
export function platformRateOf(companyRate: string, serviceRate: number) {
  const rate = Math.round((hundredths(companyRate) * hundredths(String(serviceRate))) / 10_000)
  return rate >= hundredths(LEAST_RATE) ? (rate / 100).toFixed(2) : LEAST_RATE
}

/** "第一阶梯"; `index` counts from 0. */
export const tierName = (index: number) => `第${numberToChinese(index + 1)}阶梯`

/** With one more tier, from where the last one ends. */
export const extended = (tiers: EditedTier[]) =>
  joined([...tiers, { startAmount: '', endAmount: '', parentCompanyRate: '', platformRate: '' }])

/** Its sums fall to the tier after it, those of the last one to the tier before. */
export function without(tiers: EditedTier[], index: number) {
  const left = tiers.filter((_, place) => place !== index)
  return joined(index === left.length ? left.map((tier, place) => (place === index - 1 ? { ...tier, endAmount: '' } : tier)) : left)
}

export const checksOf = (tiers: EditedTier[]): Check[] =>
  tiers.flatMap(({ startAmount, endAmount, parentCompanyRate }, index): Check[] => [
    [!endAmount && index < tiers.length - 1, `${tierName(index)}填写区间金额`],
    [!parentCompanyRate, `${tierName(index)}填写资质合作收费比例`],
    [endAmount && hundredths(startAmount) > hundredths(endAmount), `${tierName(index)}的起始金额必须小于区间金额`],
  ])
