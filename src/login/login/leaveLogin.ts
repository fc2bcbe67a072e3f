import { api } from '@/api'
import { readPage } from '@/api/answers'
import { quietly } from '@/api/failure'
import type { CompanyCheckIn } from '@/api/types/companies'
import type { Member } from '@/api/types/members'
import { handBack } from '@/composables/page/usePageOffers'
import { goBack, openPage, previousRoute } from '@/navigation/navigate'
import { within } from '@/platform/outcome'
import { pause } from '@/utils/time'
import { nextPage, type NextPage } from './nextPage'

const NOTICE_MS = 1000
/** Nobody waits longer in front of a form that has done its work. */
const LONGEST_MS = 3000

/** Where the new member belongs; back, when that isn't known in time. */
export const findNextPage = (member: Member, pageTo: string) =>
  within(LONGEST_MS, askNextPage(member, pageTo)).catch((): NextPage => 'back')

async function askNextPage(member: Member, pageTo: string) {
  const companies = api.login.get_company_info()
  // Without an answer the way leads back, which needs no notice.
  quietly(companies)
  const { rows } = readPage({ result: (await companies).result as CompanyCheckIn[] })
  return nextPage({ below: previousRoute(), member, companies: rows, pageTo })
}

/** The way there, once the notice could be read. */
export async function wayTo(page: Promise<NextPage>) {
  const [next] = await Promise.all([page, pause(NOTICE_MS)])
  return () => go(next)
}

function go(next: NextPage) {
  if (next !== 'back' && openPage(next.route, next.query, { how: next.how })) return
  handBack('member_resume_info')
  goBack()
}
