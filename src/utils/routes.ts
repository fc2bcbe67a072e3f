type Query = Record<string, unknown>

/**
 * The query of every page, by its route. Each feature declares its own in its `routes.ts`, and `src/features.ts`
 * puts them together. `openPage` and `usePageQuery` go by this table.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Routes {}

/** Records that must not stand in an address: the opened page takes them with `takePageData`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface PageData {}

interface Look {
  /** Off where the page asks before it drops input: the gesture can't be held up. */
  disableSwipeBack?: true
  /** The system draws the bar. */
  navigationStyle?: 'default'
  navigationBarTitleText?: string
  navigationBarTextStyle?: 'white'
}
export const holdsBack: Look = { disableSwipeBack: true }
export const systemBar: Look = { navigationStyle: 'default' }
/** For pages that begin with a deep colour. */
export const whiteClock: Look = { navigationBarTextStyle: 'white' }

const queries: Record<string, Query> = {}
const looks: Record<string, Look> = {}

/**
 * Adds the pages of a feature, in the order in which the app lists them. The defaults say what each value of a
 * query is: a number, a text, a flag or a record.
 */
export function pages<Table extends Record<string, Query>>(table: Table, styles: { [Page in keyof Table]?: Look } = {}) {
  Object.assign(queries, table)
  Object.assign(looks, styles)
}

export const defaultsOf = (page: string): Query => queries[page] ?? {}
export const isPage = (route: string) => route in queries

/** As the framework's list of pages has them. */
export const listPages = () => Object.keys(queries).map((path) => ({ path, style: looks[path] }))

/** Pages that the app is still to get: a way to one of them gives a notice. */
type LaterRoute =
  | 'pages_c/index_c/index_c'
  | 'pages_c/index/index'
  | 'pages_c/goods_details/index'
  | 'pages_c/store_list/index'
  | 'pages_c/user/index'
  | 'pages_c/goods_cate/goods_cate'
  | 'pages_c/order_addcart/order_addcart'
  | 'pages_d/users/user_vip_areer/index'
  | 'pages_d/users/privacy/index'
  | 'pages_d/users/message_center/index'
  | 'pages_d/users/message_center/messageDetail'
  | 'pages_d/users/user_invoice_order/index'
  | 'pages_d/users/user_invoice_list/index'
  | 'pages_d/users/user_invoice_form/index'
  | 'pages_d/users/user_info/index'
  | 'pages_d/users/visit_list/index'
  | 'pages_d/users/user_goods_collection/index'
  | 'pages_d/users/user_address_list/index'
  | 'pages_d/users/user_address/index'
  | 'pages_d/users/user_address/addClient'
  | 'pages_d/users/user_payment/index'
  | 'pages_d/users/promoter-list/index'
  | 'pages_d/users/promoter-order/index'
  | 'pages_d/users/promoter_rank/index'
  | 'pages_d/users/commission_rank/index'
  | 'pages_d/users/user_return_list/index'
  | 'pages_d/users/login/index'
  | 'pages_d/users/franchisees/index'
  | 'pages_d/users/franchisees/record'
  | 'pages_d/users/franchisees/state'
  | 'pages_d/users/supplier/index'
  | 'pages_d/users/supplier/state'
  | 'pages_d/users/supplier/record'
  | 'pages_d/users/agent/state'
  | 'pages_d/users/distributor/apply'
  | 'pages_d/users/distributor/index'
  | 'pages_d/users/user_member_code/index'
  | 'pages_d/users/user_card_list/index'
  | 'pages_d/users/user_card/index'
  | 'pages_d/short_video/appSwiper/index'
  | 'pages_d/store/list/index'
  | 'pages_d/store/mapnvue/index'
  | 'pages_d/store/home/index'
  | 'pages_d/store/info/index'
  | 'pages_d/store/service/index'
  | 'pages_d/activity/points_mall/index'
  | 'pages_d/activity/goods_bargain_details/index'
  | 'pages_d/activity/goods_details/index'
  | 'pages_d/admin/reservation_write/index'
  | 'pages_d/admin/reservation_details/index'
  | 'pages_d/admin/reservation_list/index'
  | 'pages_d/admin/user/list'
  | 'pages_d/admin/user/index'
  | 'pages_d/admin/goods/index'
  | 'pages_d/admin/goods/specs'
  | 'pages_d/admin/goods/specsStock'
  | 'pages_d/admin/order/index'
  | 'pages_d/admin/order/store'
  | 'pages_d/admin/orderList/index'
  | 'pages_d/admin/orderDetail/index'
  | 'pages_d/admin/delivery/index'
  | 'pages_d/admin/order_cancellation/index'
  | 'pages_d/admin/distribution/index'
  | 'pages_d/admin/distribution/scanning/index'
  | 'pages_d/admin/distribution/scanning/detail/index'
  | 'pages_d/admin/distribution/orderDetail/index'
  | 'pages_d/admin/work/index'
  | 'pages_d/admin/work/store'
  | 'pages_d/admin/logistics/index'
  | 'pages_d/admin/refundOrderList/index'
  | 'pages_d/admin/refund/index'
  | 'pages_d/admin/refundOrderDetail/index'
  | 'pages_d/admin/spread/index'
  | 'pages_d/admin/delivery_confirm/index'
  | 'pages_d/admin/agent/index'
  | 'pages_d/columnGoods/rank/index'
  | 'pages_d/annex/web_view/index'
  | 'pages_d/annex/offline_pay/index'
  | 'pages_d/annex/offline_result/index'
  | 'pages_d/annex/special/index'
  | 'pages_d/annex/vip_agreement/index'
  | 'pages_d/extension/invite_friend/index'
  | 'pages_d/extension/customer_list/chat'
  | 'pages_d/extension/customer_list/feedback'
  | 'pages_d/extension/news_list/index'
  | 'pages_d/extension/news_details/index'
  | 'pages_d/work/userInfo/index'
  | 'pages_d/work/orderList/index'
  | 'pages_d/work/orderDetail/index'
  | 'pages_d/work/record/index'
  | 'pages_d/work/groupInfo/index'
  | 'pages_d/goods/goods_list/index'
  | 'pages_d/goods/goods_search/index'
  | 'pages_d/goods/order_pay_status/index'
  | 'pages_d/goods/goods_comment_list/index'
  | 'pages_d/goods/goods_comment_con/index'
  | 'pages_d/goods/goods_comment_con/comment_con'
  | 'pages_d/goods/goods_comment_con/lottery_comment'
  | 'pages_d/goods/goods_logistics/index'
  | 'pages_d/goods/goods_return_list/index'
  | 'pages_d/goods/goods_return/index'
  | 'pages_d/goods/order_details/index'
  | 'pages_d/goods/order_list/index'
  | 'pages_d/goods/order_refund_goods/index'
  | 'pages_d/goods/order_confirm/index'
  | 'pages_d/goods/reservation_details/index'
  | 'pages_d/goods/reservation_list/index'
  | 'pages_d/goods/reservation_status/index'
  | 'pages_d/goods/cashier/index'
  | 'pages_d/goods/order_after_details/index'
  | 'pages_d/behalf/user_list/index'
  | 'pages_d/behalf/goods_list/index'
  | 'pages_d/behalf/record/index'
  | 'pages_d/behalf/order_confirm/index'
  | 'pages_d/behalf/cashier/index'
  | 'pages_d/discover/discoverUser/index'
  | 'pages_d/discover/discoverDesc/index'
  | 'pages_d/discover/discoverCreate/index'
  | 'pages_d/discover/discoverDetails/index'
  | 'pages_d/discover/discoverFollow/index'
  | 'pages_d/discover/discoverSearch/index'
  | 'pages_d/discover/discoverVideo/app'
  | 'pages_d/discover/discoverMessage/index'
  | 'pages_d/discover/discoverIndex/index'

export type Route = keyof Routes | LaterRoute
