import type { EnterpriseProfile } from '@/api/types/enterprises'
import { grouped } from '@/utils/money'

const HUNDRED_MILLION = 100_000_000
/** 1234.6万, or 73亿 for what would have too many digits to be read. */
const shortSum = (yuan: number) =>
  yuan >= HUNDRED_MILLION ? `${Number((yuan / HUNDRED_MILLION).toFixed(2))}亿` : `${(yuan / 10_000).toFixed(1)}万`
const boundText = (yuan: number | undefined) => (yuan ? shortSum(yuan) : '0元')

/** What a company's won bids say of it; `told` goes into the event of a tap. */
export function portraitOf({ nature, filings }: Pick<EnterpriseProfile, 'nature' | 'filings'>) {
  if (!nature) return []
  const { max_amount: most, recent } = nature
  const area = nature.area || filings?.[0]
  return [
    { label: '最大中标金额', value: most ? `${grouped(shortSum(most))}元` : '0万元', told: most || '' },
    { label: '常中标地区', value: area || '-', told: area || '' },
    {
      label: '近期中标业绩',
      value: `${boundText(recent?.min)} - ${boundText(recent?.max)}`,
      told: `${recent?.min ?? ''}，${recent?.max ?? ''}`,
    },
  ]
}
