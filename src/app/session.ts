import { chatClient } from '@/platform/chat'
import { useAppStore } from '@/store/app'
import { useIndexStore } from '@/store/index'
import { useOrderStore } from '@/store/order'
import { useUserStore } from '@/store/user'
import { toast } from '@/utils/feedback'
import { hideLoading } from '@/utils/loading'
import { openPage } from '@/utils/navigate'
import { HOME, routeOf } from '@/utils/routes'
import { readStored, removeStored } from '@/utils/storage'

const LOGIN_PAGE = 'login/login/login'

export const isLoggedIn = () => Boolean(readStored('token'))

/** True while logged in; else the login page opens, which leads on to `pageTo` when one is given. */
export function requireLogin(pageTo?: string) {
  if (isLoggedIn()) return true
  openLogin(pageTo)
  return false
}

let opening = false

/** One login page at a time, however many ask for it. */
export function openLogin(pageTo?: string) {
  if (opening || getCurrentPages().some((page) => routeOf(page.route ?? '') === LOGIN_PAGE)) return false
  opening = true
  setTimeout(() => (opening = false), 1000)
  hideLoading()
  return openPage(LOGIN_PAGE, { pageTo })
}

/** What belongs to the phone and not to its member; a sharer is remembered until someone logs in. */
const phoneKeys = new Set([
  'recruitId',
  'isNet',
  'locMes',
  'locCityId',
  'indexLocPop',
  'cityList',
  'cooCity',
  'pageViewList',
  'showPermission',
  'stopVersion',
  'dyChannel',
  'shareInfo',
  'jaspid',
  'spid',
  'BASIC_CONFIG',
  'wechatStatus',
  'copyNameInfo',
  'copyImageInfo',
  'navigation',
  'statusColor',
  'viewColor',
])
/** The framework keeps notes of its own. */
const isMemberKey = (key: string) => !phoneKeys.has(key) && !/^(__|uni)/i.test(key)

/** Leaves nothing of the member for whoever logs in next. */
export function clearSession() {
  removeStored(...uni.getStorageInfoSync().keys.filter(isMemberKey))
  useAppStore().logout()

  const index = useIndexStore()
  index.isOffice = false
  index.officeNum = 0
  index.followNum = 0
  useOrderStore().num = 0

  const user = useUserStore()
  user.isRealName = false
  user.handler = {}

  index.setImMesNum()
}

/** The server says that the login has ended. */
export function expireLogin() {
  clearSession()
  openLogin()
}

/** The member leaves. */
export function logout(notice = '退出成功') {
  clearSession()
  chatClient().then((client) => client.logout()).catch(() => {})
  toast(notice, 2000)
  setTimeout(() => openPage(HOME, {}, { how: 'relaunch' }), 1000)
}
