import { onLoad, onReady, onShow } from '@dcloudio/uni-app'
import { track } from '@/api/track'
import type { Member } from '@/api/types/members'
import { logIn, type AskLogin, type LoginWay } from '@/app/newLogin'
import { isLoggedIn } from '@/app/session'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { goBack, noteTopPage } from '@/navigation/navigate'
import { findNextPage, wayTo } from './leaveLogin'

const CLOSING_MS = 500

/** Takes a new login and leaves the page for where the member belongs. */
export function useEntry(pageTo: () => string) {
  const start = Date.now()
  let loading_time = 0
  let isOnTop = () => true
  /** Missing while it is still to be found out where the new member belongs. */
  let leave: (() => void) | undefined = goBack
  let wasShown = false
  const leadOn = useLeadOn()

  onLoad(() => (isOnTop = noteTopPage()))
  onReady(() => (loading_time = Date.now() - start))
  onShow(() => {
    // An agreement lay over the page, or another login page did. It has to be gone first.
    if (wasShown && isLoggedIn() && leave) leadOn(CLOSING_MS, leave)
    wasShown = true
  })

  /** Resolves once it is known where the member belongs. */
  function leaveFor(member: Member) {
    leave = undefined
    const page = findNextPage(member, pageTo())
    wayTo(page).then((way) => {
      leave = way
      if (isOnTop()) way()
    })
    return page
  }

  return async (ask: AskLogin, way: LoginWay) => {
    const member = await logIn(ask, way, leaveFor)
    if (!member) return
    // Events count from a login on, so that the page's opening is told late.
    track({ event_name: 'page_view', page_name: '登录', visit_time: Date.now(), loading_time })
  }
}
