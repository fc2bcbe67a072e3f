import { needResult } from '@/api/answers'
import { mall } from '@/mall/api'
import type { MallLogin } from '@/mall/endpoints/buyer'
import { useAppStore, type MallUser } from '@/store/app'
import { parseQuery } from '@/utils/links'
import { openPage } from '@/utils/navigate'
import { pageOf } from '@/utils/pages'
import { readStored, removeStored } from '@/utils/storage'
import { nowSeconds } from '@/utils/time'

const OWN = 'pages_d/users/login/index'

/** Leads back to the page that asked for the login, or into the mall. */
function leave() {
  const back = readStored('login_back_url') ?? ''
  removeStored('login_back_url')
  const page = pageOf(back)
  if (!page || page === OWN) return openPage('pages_c/index_c/index_c', {}, { how: 'relaunch' })
  return openPage(page, parseQuery(back.split('?').slice(1).join('?')), { how: 'relaunch' })
}

/** Keeps a mall login, with its buyer, and gives the way on. */
export async function enterMall({ token, expires_time }: MallLogin, known?: MallUser) {
  const app = useAppStore()
  app.login({ token, time: expires_time - nowSeconds() })
  const { uid, nickname, avatar, phone } = known ?? needResult(await mall.buyer.getUserInfo())
  app.uid = uid ?? 0
  app.userInfo = { uid, nickname, avatar, phone }
  return leave
}
