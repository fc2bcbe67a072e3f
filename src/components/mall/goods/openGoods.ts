import type { Goods } from '@/mall/endpoints/goods'
import { openPage } from '@/navigation/navigate'
import { useMallLoginStore } from '@/store/mallLogin'

type Shown = Pick<Goods, 'id'> & Partial<Pick<Goods, 'activity' | 'is_presale_product'>>

const SECKILL = 1
const BARGAIN = 2
const GROUP = 3
const PRESALE = 6

/** Opens the page of goods: that of the activity in which they are sold, or their own. */
export function openGoods({ id, activity, is_presale_product }: Shown) {
  if (is_presale_product) return openPage('pages_d/activity/goods_details/index', { id, type: PRESALE })
  switch (activity?.type) {
    case SECKILL:
      return openPage('pages_d/activity/goods_details/index', {
        id: activity.id,
        type: SECKILL,
        time_id: activity.time,
        status: 1,
      })
    case BARGAIN:
      return openPage('pages_d/activity/goods_bargain_details/index', { id: activity.id, spid: useMallLoginStore().uid })
    case GROUP:
      return openPage('pages_d/activity/goods_details/index', { id: activity.id, type: GROUP })
    default:
      return openPage('pages_c/goods_details/index', { id })
  }
}
