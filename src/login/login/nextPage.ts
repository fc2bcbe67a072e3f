import type { CompanyCheckIn } from '@/api/types/companies'
import type { Member } from '@/api/types/members'
import type { Route } from '@/routes'

interface NewLogin {
  /** Route of the page under the login page. */
  below: string
  member: Pick<Member, 'nickname' | 'bank_cards' | 'helpCompleted'>
  /** Every company that the member has begun to check in as a recruiter. */
  companies: Pick<CompanyCheckIn, 'id' | 'type' | 'name' | 'status'>[]
  /** Where the page that asked for the login wants to go on. */
  pageTo: string
}

export type NextPage = 'back' | { address: string; how: 'replace' } | { route: Route; query?: Record<string, string | number>; how: 'replace' | 'relaunch' }

/** These asked for the login in the middle of something, and go on with it. */
const waitingPages = [
  'recruit/authorize/index',
  'settle/settlelist/settlelist',
  'pages/appPay/appPay',
  'recruit/myResume/index',
  'recruit/publishResume/index',
]

const APPROVED = 50
const WAITING_FOR_LEGAL_PERSON = 40
const checkInSteps: Record<number, Route> = {
  10: 'recruit/initHireEmployees/industry',
  20: 'recruit/initHireEmployees/scale',
  30: 'recruit/initHireEmployees/bindbankcard',
}

/** Where a login leads: on with an unfinished company, into the first-run guide, or back. */
export function nextPage({ below, member, companies, pageTo }: NewLogin): NextPage {
  if (waitingPages.includes(below)) return 'back'

  const company = companies.find(({ status }) => status < APPROVED)
  if (company?.status === WAITING_FOR_LEGAL_PERSON) {
    const name = member.bank_cards?.name || member.nickname
    return { route: 'recruit/tip/index', query: { positionId: company.id, name, from: 'login' }, how: 'replace' }
  }
  if (company && checkInSteps[company.status]) {
    const { id, type: position_type, name } = company
    return { route: checkInSteps[company.status]!, query: { id, position_type, name, login: 1 }, how: 'replace' }
  }
  if (companies.length) return 'back'

  if (Number(member.helpCompleted) === 0) return { route: 'recruit/init/index', how: 'relaunch' }
  return pageTo ? { address: pageTo, how: 'replace' } : 'back'
}
