import { askLoginOnce, openLogin } from '@/app/session'
import { currentAddress, currentRoute } from '@/navigation/navigate'
import { isOfMall } from '@/navigation/pages'
import { writeStored } from '@/storage/storage'
import { useMallLoginStore } from '@/store/mallLogin'

/**
 * Ends the mall login alone. A page of the mall then asks for a new one, once: who goes back from the login page
 * sees it with a button for that. Other pages do without.
 */
export function toLogin() {
  useMallLoginStore().logout()
  if (!isOfMall(currentRoute())) return
  if (askLoginOnce()) writeStored('login_back_url', currentAddress())
}

/** True while somebody is logged in at the mall; else the login page opens. For a tap that needs one. */
export const requireMallLogin = () => useMallLoginStore().isLogin || (openLogin(), false)
