import { ref, shallowRef, type Ref } from 'vue'
import { api } from '@/api'
import type { OrderArea } from '@/api/types/area'
import type { TopPrice } from '@/api/types/orders'
import type { MemberResume } from '@/api/types/resume'
import { track } from '@/api/track'
import { toast } from '@/utils/feedback'
import { openPage } from '@/utils/navigate'

/** What can be shown before others for a time: 1 a resume, 2 a job post, 3 a subcontract post. */
export interface Promoted {
  occupationType: 1 | 2 | 3
  id: number
}

/** The sale of a place at the top of a list, in some areas and for some days. */
export interface Promotion {
  plans: Readonly<Ref<TopPrice[]>>
  /** The chosen one. */
  plan: Ref<TopPrice | undefined>
  /** Unix seconds; 0 while the item has no such place. */
  pinnedUntil: Readonly<Ref<number>>
  load(item: Promoted): Promise<void>
  pay(): void
}

type LookedFor = Partial<Pick<MemberResume, 'last_order_area_list' | 'work_city'>>

/** Where a resume was promoted last, else where its owner looks for work. */
export const areasToPromote = ({ last_order_area_list, work_city }: LookedFor): OrderArea[] =>
  [...(last_order_area_list?.length ? last_order_area_list : (work_city ?? []))]

/** "3天", "1天（24小时）" */
export const planLength = ({ top_duration, show_hour }: TopPrice) =>
  `${top_duration}天${Number(show_hour) ? `（${Math.ceil(top_duration) * 24}小时）` : ''}`

export function usePromotion(areas: Readonly<Ref<OrderArea[]>>): Promotion {
  const plans = shallowRef<TopPrice[]>([])
  const plan = shallowRef<TopPrice>()
  const pinnedUntil = ref(0)
  let promoted: Promoted

  async function loadPlans({ occupationType, id }: Promoted) {
    const { result } = await api.work.getOrderTopConfigList({ top_type: occupationType === 1 ? 1 : 2 })
    plans.value = result
    plan.value = result[0]
    if (!plan.value) return
    const { top_price, top_underline_price, top_duration } = plan.value
    track({ event_name: 'top_up_option', worker_id: id, top_price, top_underline_price, top_duration })
  }

  async function loadPin({ occupationType, id }: Promoted) {
    pinnedUntil.value = 0
    const { result } = await (occupationType === 1
      ? api.work.member_resume_info.get({ member_resume_id: id })
      : api.work.getJobInfo({ pid: id }))
    pinnedUntil.value = result?.top_order_expire_time ?? 0
  }

  return {
    plans,
    plan,
    pinnedUntil,
    async load(item) {
      promoted = item
      await Promise.all([loadPlans(item), loadPin(item)])
    },
    pay() {
      if (!areas.value.length) return toast('请选择加急范围')
      openPage('recruit/publishPay/index', { ...promoted })
    },
  }
}
