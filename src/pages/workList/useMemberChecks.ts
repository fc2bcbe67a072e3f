import { api } from '@/api'
import { readPage } from '@/api/answers'
import { quietly } from '@/api/failure'
import { isLoggedIn } from '@/app/session'
import { noteTopPage, openPage } from '@/navigation/navigate'
import { routeExists } from '@/navigation/pages'
import { useUserStore } from '@/store/user'

const TAKEN_DOWN = 0
const NOTICE_PAGE = 'recruit/tip/index'

/** Companies of whose end the member has been told in this run. */
const told = new Set<number>()

/** What the board learns of a member at each show. */
export function useMemberChecks() {
  const user = useUserStore()

  async function checkIdentity() {
    const { result } = await api.me.bankcard.post()
    if (result?.personal_id_face) user.isRealName = true
  }

  async function checkCompanies() {
    if (!routeExists(NOTICE_PAGE)) return
    const isOnTop = noteTopPage()
    const { rows } = readPage({ result: (await api.login.get_company_info()).result })
    const company = rows.find(({ id, companyStatus }) => companyStatus === TAKEN_DOWN && !told.has(id))
    if (!company || !isOnTop()) return
    told.add(company.id)
    openPage(NOTICE_PAGE, { pageType: 1, failureTxt: company.failureTxt, companyId: company.id })
  }

  return {
    checkMember: async () => {
      if (isLoggedIn()) await Promise.all([checkIdentity(), checkCompanies()].map(quietly))
    },
  }
}
