import type { OfActivity } from '@/components/mall/goods/purchase'
import type { ActivityDetail } from '@/mall/endpoints/activities'

interface Kind {
  title: string
  /** What the button says that buys. */
  order: string
  /** How an order names the activity. */
  bought: (id: number) => OfActivity
}

const kinds: Record<number, Kind> = {
  1: { title: '限时秒杀', order: '立即抢购', bought: (secKillId) => ({ secKillId }) },
  3: { title: '拼团', order: '发起拼团', bought: (combinationId) => ({ combinationId }) },
  4: { title: '积分兑换', order: '立即兑换', bought: (pointsId) => ({ pointsId }) },
  // Ordered by the goods' own id.
  6: { title: '预售', order: '立即预订', bought: () => ({}) },
}

export const GROUP = 3
export const POINTS = 4
export const kindOf = (type: number) => kinds[type] ?? kinds[1]!

/** Why nothing can be bought now, and when that changes. */
export function phaseOf({ start_time, stop_time }: Pick<ActivityDetail, 'start_time' | 'stop_time'>, now: number) {
  if (Number(start_time) > now) return { closed: '活动未开始', label: '距开始', until: start_time }
  if (stop_time && stop_time <= now) return { closed: '活动已结束', label: '已结束' }
  return { label: '距结束', until: stop_time }
}
