import { onShow } from '@dcloudio/uni-app'
import { quietly } from '@/api/failure'
import { countAsShortVideo } from '@/app/inviter'
import { logIn } from '@/app/newLogin'
import { isLoggedIn, requireLogin } from '@/app/session'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { withLoading } from '@/screen/loading'
import { useCarrierLogin } from './useCarrierLogin'
import { useTask } from './useTask'

const READ_MS = 1500

/** Does what needs a login; who has to log in first comes back to it. */
export function useLoginFirst() {
  let waiting: (() => void) | undefined

  onShow(() => {
    if (isLoggedIn()) waiting?.()
    waiting = undefined
  })

  return function withLogin(action: () => void) {
    if (requireLogin()) action()
    else waiting = action
  }
}

/** The same without leaving the page, where the carrier vouches for the phone's own number. */
export function useQuickLoginFirst() {
  const withLogin = useLoginFirst()
  const carrier = useCarrierLogin({ fullScreen: false, documents: [] })
  const leadOn = useLeadOn()

  const { run } = useTask(async (action: () => void) => {
    if (isLoggedIn() || !(await withLoading('加载中', carrier.check))) return () => withLogin(action)
    const member = await withLoading('登录中', () => logIn(carrier.login, '手机号一键登录'))
    if (member === false) return () => leadOn(READ_MS, () => withLogin(action))
    if (!member) return
    quietly(countAsShortVideo())
    return action
  })
  return run
}
