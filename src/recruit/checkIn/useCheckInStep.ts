import { goBack, openPage, previousRoute } from '@/navigation/navigate'
import type { Route } from '@/navigation/routes'
import { useRestart } from './useRestart'

interface Options {
  /** The page's query. */
  query: { position_type: string; login: boolean }
  /** The pages below that the back arrow may lead to. */
  before: Route[]
  onRestart?: () => void
}

const ME_TAB = 'pages/me/me'

/** What the steps of a company's check-in share: the way back, and a new start. */
export function useCheckInStep({ query, before, onRestart }: Options) {
  const restart = useRestart(
    () =>
      Number(query.position_type)
        ? openPage('recruit/init/index', {}, { how: 'relaunch' })
        : openPage('recruit/initHireEmployees/company', { company_type: 2 }, { how: 'relaunch' }),
    onRestart,
  )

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
