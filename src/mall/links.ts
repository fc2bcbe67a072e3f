import { openLink, parseQuery } from '@/navigation/links'
import { openPage } from '@/navigation/navigate'
import { routeExists, routeOf } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { isSecure } from '@/utils/webAddress'
import { mall } from './api'

type Query = Record<string, string>
type Answer = [route: Route, query?: (given: Query) => Record<string, unknown>]

const shell = 'pages_c/index_c/index_c'
const same = (given: Query) => given
const writeOff = 'pages_d/admin/distribution/scanning/detail/index'

/** Addresses that the mall's menus and codes name though the app has no such page, and the page that answers them. */
const moved: Record<string, Answer> = {
  'pages_d/order_addcart/order_addcart': [shell, () => ({ pageTo: 'cart' })],
  'pages_d/user/index': [shell, () => ({ pageTo: 'user' })],
  'pages_d/store_cate/store_cate': ['pages_d/store/home/index', same],
  'pages_d/discover/discoverVideo/index': ['pages_d/discover/discoverVideo/app', same],
  'pages_d/discover/discoverTopic/index': ['pages_d/discover/discoverSearch/index', ({ id }) => ({ topic_id: id })],
  'pages_d/admin/distribution/scanning/detail/card': [writeOff, same],
  'pages_d/admin/writeOffCard/index': [writeOff, ({ id, auth, storeNum }) => ({ id, auth, storeNum, let: 1 })],
  'pages_d/activity/points_mall/integral_order_details': [
    'pages_d/admin/orderDetail/index',
    ({ order_id, storeNum }) => ({ id: order_id, goname: 'looks', storeNum }),
  ],
  'pages_d/activity/goods_bargain/index': [shell],
  'pages_d/users/user_spread_user/index': ['pages_d/extension/invite_friend/index'],
  'pages_d/users/user_spread_code/index': ['meinfo/exclusiveCode/index'],
  'pages_d/users/user_money/index': ['pages_d/users/user_payment/index'],
  'pages_d/users/user_integral/index': ['pages_d/activity/points_mall/index'],
  'pages_d/users/user_vip/index': ['pages_d/users/user_vip_areer/index'],
  'pages_d/users/user_set/index': ['meinfo/setting/setting/index'],
  'pages_d/short_video/nvueSwiper/index': ['pages_d/short_video/appSwiper/index', same],
}

const SIGN_IN = 'pages_d/users/user_sgin/index'

/** Signs the buyer in for today; the mall says what it brought. */
export const signIn = async () => toast((await withLoading('签到中', () => mall.activities.postSignIn())).message || '签到成功')

/** Whether the app, or the web, has what a link of the mall names. */
export function leadsOn(address: string | undefined | null) {
  const link = (address ?? '').trim()
  const route = routeOf(link)
  return route === SIGN_IN || route in moved || routeExists(link) || isSecure(link)
}

/** Opens what a menu, a picture or a code of the mall leads to: a page of the app, or a secure page of the web. */
export function openMallLink(address: string | undefined | null) {
  const link = (address ?? '').trim()
  if (!link) return
  if (!leadsOn(link)) return toast('功能暂未开放，敬请期待')
  const route = routeOf(link)
  if (route === SIGN_IN) return void signIn()
  const answer = moved[route]
  if (answer) {
    const [page, query = () => ({})] = answer
    return void openPage(page, query(parseQuery(link.split('?').slice(1).join('?'))))
  }
  openLink(link)
}
