import { ref } from 'vue'
import { ApiFailure, comesTooLate, isLoginMissing } from '@/api/failure'
import { currentRoute, openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'
import { forgetFiles } from '@/platform/files'
import { toast } from '@/screen/feedback'
import { topPage } from '@/screen/hosts'
import { hideLoading } from '@/screen/loading'
import { readStored } from '@/storage/storage'
import { becomeGuest, dismissMember } from '@/storage/user'
import { useMallLoginStore } from '@/store/mallLogin'
import { forgetInStores } from '@/store/persisted'
import { useStatusStore } from '@/store/status'
import { leaveChat } from './leaveChat'

const LOGIN_PAGE = 'login/login/login'

export const isLoggedIn = () => Boolean(readStored('token'))

/** At the platform, or at the mall alone. */
export const isAnyoneLoggedIn = () => isLoggedIn() || useMallLoginStore().isLogin

let begun = 0
let newest = 0

/**
 * Notes that a login begins. What it gives is called when the login is there, and refuses one whose answer comes
 * after that of a newer one.
 */
export function beginLogin() {
  const mine = ++begun
  return () => {
    if (mine < newest) throw comesTooLate()
    newest = mine
  }
}

/** Counts the logins of this run: pages that lacked one load again. */
export const logins = ref(0)

/** True while logged in; else the login page opens, which leads on to `pageTo` when one is given. */
export function requireLogin(pageTo?: Route) {
  if (isLoggedIn()) return true
  openLogin(pageTo)
  return false
}

let opening: ReturnType<typeof setTimeout> | undefined
function endOpening() {
  clearTimeout(opening)
  opening = undefined
}

/** The page that the login page was last opened on. */
let askedOn: unknown

/** One login page at a time, however many ask for it. */
export function openLogin(pageTo?: Route) {
  if (opening || currentRoute() === LOGIN_PAGE) return false
  opening = setTimeout(endOpening, 1000)
  hideLoading()
  askedOn = topPage()
  return openPage(LOGIN_PAGE, { pageTo }, { opened: endOpening })
}

/** Leaves nothing of the member for whoever logs in next. */
export function clearSession() {
  if (isLoggedIn()) leaveChat()
  if (isAnyoneLoggedIn()) forgetFiles()
  dismissMember()
  forgetInStores()
  useMallLoginStore().storeNum = 1
  useStatusStore().setImMesNum()
}

/** Opens the login page, unless it is open or was left on this page: who did so without a login meant it. */
export function askLoginOnce() {
  const isOpen = getCurrentPages().some(({ route }) => route === LOGIN_PAGE)
  return !isOpen && topPage() !== askedOn && openLogin()
}

/** What the user has tapped, and failed for want of a login, asks for one each time. */
export function askLoginForTap(error: unknown) {
  if (error instanceof ApiFailure && isLoginMissing(error.code)) openLogin()
}

/** The server says that the login has ended, or that there is none. */
export function expireLogin() {
  // Who is logged in at the mall alone has no login here that could end.
  if (isLoggedIn() || !isAnyoneLoggedIn()) clearSession()
  askLoginOnce()
}

/** The member leaves. */
export function logout() {
  clearSession()
  becomeGuest()
  toast('退出成功', 2000)
  setTimeout(() => openPage(HOME, {}, { how: 'relaunch' }), 1000)
}
