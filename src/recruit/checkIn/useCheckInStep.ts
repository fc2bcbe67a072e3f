import { api } from '@/api'
import { useTask } from '@/composables/useTask'
import type { Route } from '@/utils/routes'
import { confirm } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { goBack, openPage, previousRoute } from '@/utils/navigate'

interface Options {
  /** The page's query. */
  query: { position_type: string; login: boolean }
  /** The pages below that the back arrow may lead to. */
  before: Route[]
  onRestart?: () => void
}

const ME_TAB = 'pages/me/me'

/** What the steps of a company's check-in share: the way back, and a new start. */
export function useCheckInStep({ query, before, onRestart = () => {} }: Options) {
  const { run: restart } = useTask(async () => {
    if (!(await confirm({ content: '确定要重新开始吗?' }))) return
    onRestart()
    await withLoading('加载中', async () => {
      await api.login.help_completed({ status: 0 })
      await api.login.clear_check_in()
    })
    return () =>
      Number(query.position_type)
        ? openPage('recruit/init/index', {}, { how: 'relaunch' })
        : openPage('recruit/initHireEmployees/company', { company_type: 2 }, { how: 'relaunch' })
  })

  return {
    restart,
    /** Where the step was not reached from the one before, there is only a new start. */
    back() {
      const below = previousRoute()
      const leads = before.some((route) => route === below) || (below === ME_TAB && !query.login)
      return leads ? goBack() : restart()
    },
  }
}

/** For the collector: the page that this one was opened from. */
export const previousPage = (otherwise: string, names: Partial<Record<Route, string>> = {}) =>
  ({ 'login/login/login': '登录页', ...names })[previousRoute() as 'login/login/login'] ?? otherwise
