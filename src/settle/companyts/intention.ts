import type { CompanyIntention } from '@/api/types/settling'
import type { Check } from '@/composables/forms/useSubmit'

export const emptyIntention = (): CompanyIntention => ({ corp_name: '', legal: '', phone: '', lead: '', empower_tel: '', empower_name: '' })

/** What an earlier application has told, from its JSON text. */
export function intentionIn(textcon: string | null | undefined): Partial<CompanyIntention> {
  try {
    const told: unknown = JSON.parse(textcon ?? '')
    const known = Object.entries(Object(told)).filter(([key, value]) => key in emptyIntention() && typeof value === 'string')
    return Object.fromEntries(known)
  } catch {
    return {}
  }
}

const isCompanyName = (name: string) => /^[\u4e00-\u9fa5()（）]+$/.test(name)

const PHONE_DIGITS = 11

/** A name that came with an earlier application has not been `typed`, and is taken as it is. */
export const intentionChecks = ({ corp_name, phone }: CompanyIntention, typed: boolean): Check[] => [
  [typed && !isCompanyName(corp_name), '企业名称有误'],
  [!corp_name, '请输入企业名称'],
  [!phone, '请输入法人手机号'],
  [phone.length !== PHONE_DIGITS, '手机号格式有误'],
]
