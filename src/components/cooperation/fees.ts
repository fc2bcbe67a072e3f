import type { FeeTier } from '@/api/types/cooperation'
import type { EnterpriseRow } from '@/api/types/enterprises'
import { formatMoney } from '@/utils/money'

/** The fee for the use of a company's qualifications: "1200", or "800起" when it depends on them. */
export const serviceFee = (fee: string | number | undefined) => {
  const [sum = ''] = String(fee ?? '').split('起')
  return { sum: formatMoney(sum), isLeast: String(fee).includes('起') }
}

/** The first tiers of a company's ladder, as lists of companies carry them. */
export const tiersOf = (fees: EnterpriseRow['hz_fee'] | undefined): FeeTier[] =>
  (fees ?? []).slice(0, 3).map(({ title, ratio }) => {
    const [start = '', end = ''] = (title ?? '').replace(/,/g, '').split('-')
    return { startAmount: Number(start), endAmount: end, parentCompanyRate: ratio }
  })
