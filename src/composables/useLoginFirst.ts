import { onShow } from '@dcloudio/uni-app'
import { isLoggedIn, requireLogin } from '@/app/session'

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
