import { api } from '@/api'
import type { CompanyCheckIn } from '@/api/types/companies'
import type { Member } from '@/api/types/members'
import { handBack } from '@/composables/usePageOffers'
import { parseQuery } from '@/utils/links'
import { goBack, openPage, previousRoute } from '@/utils/navigate'
import { nextPage, type NextPage } from './nextPage'

const NOTICE_MS = 1000

/** Goes to where the new member belongs once the notice could be read, unless they have left by themselves. */
export async function leaveLogin(member: Promise<Member>, pageTo: string, isOnTop: () => boolean) {
  const [next] = await Promise.all([
    findNextPage(member, pageTo),
    new Promise((resolve) => setTimeout(resolve, NOTICE_MS)),
  ])
  if (isOnTop()) go(next)
}

/** A member about whom nothing can be learned goes back to where they were. */
async function findNextPage(record: Promise<Member>, pageTo: string): Promise<NextPage> {
  try {
    const [member, { result }] = await Promise.all([record, api.login.get_company_info()])
    return nextPage({ below: previousRoute(), member, companies: result as CompanyCheckIn[], pageTo })
  } catch {
    return 'back'
  }
}

function go(next: NextPage) {
  if (next !== 'back') {
    const [url, query = ''] = next.url.split('?')
    if (openPage(url!, { ...parseQuery(query), ...next.query }, { how: next.how })) return
  }
  handBack('member_resume_info')
  goBack()
}
