import { onLoad, onReady, onShow } from '@dcloudio/uni-app'
import type { LoginResult } from '@/api/types/members'
import { track } from '@/api/track'
import { completeLogin, type LoginWay } from '@/app/newLogin'
import { isLoggedIn } from '@/app/session'
import { goBack, noteTopPage } from '@/utils/navigate'
import { findWayOn } from './leaveLogin'

/** Takes a new login and leaves the page for where the member belongs. */
export function useEntry(pageTo: () => string) {
  const start = Date.now()
  let loading_time = 0
  let isOnTop = () => true
  let leave: (() => void) | undefined
  let wasShown = false

  onLoad(() => (isOnTop = noteTopPage()))
  onReady(() => (loading_time = Date.now() - start))
  onShow(() => {
    // An agreement lay over the page, or another login page did.
    if (wasShown && isLoggedIn()) (leave ?? goBack)()
    wasShown = true
  })

  return async (login: LoginResult, way: LoginWay) => {
    const member = completeLogin(login, way)
    // Events count from a login on, so that the page's opening is told late.
    track({ event_name: 'page_view', page_name: '登录', visit_time: Date.now(), loading_time })
    leave = await findWayOn(member, pageTo())
    if (isOnTop()) leave()
  }
}
