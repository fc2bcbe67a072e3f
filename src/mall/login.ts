import { askLoginOnce, openLogin } from '@/app/session'
import { useAppStore } from '@/store/app'
import { currentAddress, currentRoute } from '@/utils/navigate'
import { isOfMall } from '@/utils/pages'
import { writeStored } from '@/utils/storage'

/**
 * Ends the mall login alone. A page of the mall then asks for a new one, once: who goes back from the login page
 * sees it with a button for that. Other pages do without.
 */
export function toLogin() {
  useAppStore().logout()
  if (!isOfMall(currentRoute())) return
  if (askLoginOnce()) writeStored('login_back_url', currentAddress())
}

/** True while somebody is logged in at the mall; else the login page opens. For a tap that needs one. */
export const requireMallLogin = () => useAppStore().isLogin || (openLogin(), false)
