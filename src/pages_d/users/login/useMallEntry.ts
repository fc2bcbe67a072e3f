import { needResult } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'
import { beginLogin, clearSession, isLoggedIn } from '@/app/session'
import { mall } from '@/mall/api'
import type { MallLogin, SocialEntry } from '@/mall/endpoints/buyer'
import { parseQuery } from '@/navigation/links'
import { openPage } from '@/navigation/navigate'
import { pageOf } from '@/navigation/pages'
import { readStored, removeStored } from '@/storage/storage'
import { becomeGuest, presentUser, welcomeMember } from '@/storage/user'
import { useMallLoginStore } from '@/store/mallLogin'
import { nowSeconds } from '@/utils/time'

const OWN = 'pages_d/users/login/index'

/** Leads back to the page that asked for the login, or into the mall. */
function leaveFor(back: string) {
  removeStored('login_back_url')
  const page = pageOf(back)
  if (!page || page === OWN) return openPage('pages_c/index_c/index_c', {}, { how: 'relaunch' })
  return openPage(page, parseQuery(back.split('?').slice(1).join('?')), { how: 'relaunch' })
}

/** Who is logged in at the platform stays who they are. Others leave nothing to the next buyer, as after a logout. */
function endMallLogin() {
  if (isLoggedIn() || !presentUser().id) return useMallLoginStore().logout()
  clearSession()
  becomeGuest()
}

/** The buyer whose login has just been kept. Without their record it would be nobody's, and ends. */
async function findBuyer() {
  const mallLogin = useMallLoginStore()
  const { token } = mallLogin
  try {
    return needResult(await mall.buyer.getUserInfo())
  } catch (error) {
    if (mallLogin.token === token) mallLogin.logout()
    throw error
  }
}

/** Keeps a mall login, with its buyer, and gives the way on; none while their phone number is missing. */
export async function enterMall(ask: () => Promise<ApiResponse<MallLogin | SocialEntry | null>>) {
  const takeOver = beginLogin()
  const back = readStored('login_back_url') ?? ''
  const entry = needResult(await ask())
  if ('isbind' in entry && entry.isbind) return
  takeOver()
  endMallLogin()
  const mallLogin = useMallLoginStore()
  mallLogin.login({ token: entry.token, time: (entry.expires_time ?? 0) - nowSeconds() })
  const { uid, nickname, avatar, phone } = 'userInfo' in entry ? entry.userInfo : await findBuyer()
  mallLogin.uid = uid ?? 0
  mallLogin.userInfo = { uid, nickname, avatar, phone }
  if (!isLoggedIn()) welcomeMember(`buyer ${uid}`)
  return () => leaveFor(back)
}
