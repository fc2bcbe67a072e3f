import type { BuyerRecord } from '@/mall/endpoints/buyer'

interface Shortcut {
  id: number
  label: string
  /** The buyer's figure that it shows. */
  k: keyof BuyerRecord
  url: string
}

const entry = (id: number, label: string, k: keyof BuyerRecord, page: string): Shortcut => ({ id, label, k, url: `/pages_d/users/${page}` })

const shortcutList = [
  entry(0, '余额', 'now_money', 'user_money/index'),
  entry(1, '优惠券', 'couponCount', 'user_coupon/index'),
  entry(2, '积分', 'integral', 'user_integral/index'),
  entry(9, '我的卡包', 'card_sum', 'user_card_list/index'),
  entry(3, '收藏(商品)', 'collectProductCount', 'user_goods_collection/index'),
  entry(4, '收藏(视频)', 'collectVideoCount', 'user_goods_collection/index?active=1'),
  entry(5, '浏览记录', 'visit_num', 'visit_list/index'),
  entry(6, '推广佣金', 'brokerage_price', 'user_spread_user/index'),
  entry(7, '推广人', 'spread_user_count', 'user_spread_user/index'),
  entry(8, '推广订单', 'spread_order_count', 'promoter-order/index'),
]

const USUAL = [0, 1, 2, 9]

/** Those that the operator has chosen, in their order. */
export const shortcutsOf = (ids?: number[] | null) =>
  (ids?.length ? ids : USUAL).map((id) => shortcutList.find((each) => each.id === id)).filter((each) => each !== undefined)

/** The header's looks: where its settings icon leads, and what stands below the buyer's name. */
interface HeaderLook {
  settings: string
  /** The figure stands over its label. */
  figureFirst?: boolean
  below?: 'cards' | 'vip' | 'commission'
  picture?: boolean
}

const shopSettings = '/pages_d/users/user_set/index'
const looks: Record<number, HeaderLook> = {
  1: { settings: shopSettings, figureFirst: true, below: 'cards' },
  2: { settings: '/meinfo/setting/setting/index', below: 'vip' },
  4: { settings: shopSettings, below: 'commission' },
  5: { settings: shopSettings, picture: true },
}

export const headerLook = (type?: number) => looks[Number(type)] ?? looks[2]!
