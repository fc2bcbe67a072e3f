import { onLoad, onReady } from '@dcloudio/uni-app'
import type { LoginResult } from '@/api/types/members'
import { completeLogin, type LoginWay } from '@/app/newLogin'
import { track } from '@/composables/usePageView'
import { noteTopPage } from '@/utils/navigate'
import { leaveLogin } from './leaveLogin'

/** Takes a new login and leaves the page for where the member belongs. */
export function useEntry(pageTo: () => string) {
  const start = Date.now()
  let loading_time = 0
  let isOnTop = () => true
  onLoad(() => (isOnTop = noteTopPage()))
  onReady(() => (loading_time = Date.now() - start))

  return (login: LoginResult, way: LoginWay) => {
    const member = completeLogin(login, way)
    // Events count from a login on, so that the page's opening is told late.
    track({ event_name: 'page_view', page_name: '登录', visit_time: Date.now(), loading_time })
    leaveLogin(member, pageTo(), isOnTop)
  }
}
