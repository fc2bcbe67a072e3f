import type { CompanyCheckIn } from '@/api/types/companies'
import type { Member } from '@/api/types/members'

export const APPROVED = 50
const WAITING_FOR_LEGAL_PERSON = 40

const steps = {
  10: 'recruit/initHireEmployees/industry',
  20: 'recruit/initHireEmployees/scale',
  30: 'recruit/initHireEmployees/bindbankcard',
} as const

type Company = Pick<CompanyCheckIn, 'id' | 'type' | 'name' | 'status'>

/** The page on which a company's check-in goes on, if it is under way. */
export function checkInPage({ id, type: position_type, name, status }: Company, member: Pick<Member, 'nickname' | 'bank_cards'>) {
  if (status === WAITING_FOR_LEGAL_PERSON) {
    const inviter = member.bank_cards?.name || member.nickname
    return { route: 'recruit/tip/index', query: { positionId: id, name: inviter } } as const
  }
  const route = steps[status as keyof typeof steps]
  return route && { route, query: { id, position_type, name } }
}
