import type { CompanyCheckIn } from '@/api/types/companies'
import type { Member } from '@/api/types/members'
import { APPROVED, checkInPage } from '@/app/checkInPages'
import { isOfMall, pageOf } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'

interface NewLogin {
  /** Route of the page under the login page. */
  below: string
  member: Pick<Member, 'nickname' | 'bank_cards' | 'helpCompleted'>
  /** Every company that the member has begun to check in as a recruiter. */
  companies: Pick<CompanyCheckIn, 'id' | 'type' | 'name' | 'status'>[]
  /** Where the page that asked for the login wants to go on; a link to the login may say anything here. */
  pageTo: string
}

export type NextPage = 'back' | { route: Route; query?: Record<string, string | number | undefined>; how: 'replace' | 'relaunch' }

/** These asked for the login in the middle of something, and go on with it; so do all pages of the mall. */
const waitingPages = [
  'recruit/authorize/index',
  'settle/settlelist/settlelist',
  'pages/appPay/appPay',
  'cooperate/nopay/nopay',
  'recruit/myResume/index',
  'recruit/publishResume/index',
]

/** Where a login leads: on with an unfinished company, into the first-run guide, or back. */
export function nextPage({ below, member, companies, pageTo }: NewLogin): NextPage {
  if (waitingPages.includes(below) || isOfMall(below)) return 'back'

  const company = companies.find(({ status }) => status < APPROVED)
  const page = company && checkInPage(company, member)
  if (page?.route === 'recruit/tip/index') return { ...page, query: { ...page.query, from: 'login' }, how: 'replace' }
  if (page) return { ...page, query: { ...page.query, login: 1 }, how: 'replace' }
  if (companies.length) return 'back'

  if (member.helpCompleted === 0) return { route: 'recruit/init/index', how: 'relaunch' }
  const route = pageOf(pageTo)
  return route ? { route, how: 'replace' } : 'back'
}
