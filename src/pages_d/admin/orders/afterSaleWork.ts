import { useTask } from '@/composables/useTask'
import type { SoldAfterSaleRow } from '@/mall/endpoints/soldOrders'
import { toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { openPage } from '@/utils/navigate'
import type { Side } from '../sides'
import { askRemark, useErp } from './useOrderWork'

const APPLIED = 0
const RETURN_ASKED = 2
const RETURN_AGREED = 4
const SENT_BACK = 5

const MONEY_ALONE = 1
const BY_PARCEL = 2
const TO_STORE = 3

/** As those who sell read them. */
export const afterSaleStates: Record<number, string> = {
  0: '待审核', 1: '退款中', 2: '待审核', 3: '已拒绝', 4: '待买家退货', 5: '待收货', 6: '已退款',
}

type AfterSale = Pick<SoldAfterSaleRow, 'order_id' | 'apply_type' | 'refund_type' | 'remark'>
export type AfterSaleWork = 'remark' | 'review' | 'track' | 'receive'

interface Action {
  name: AfterSaleWork
  label: string
  when: (afterSale: AfterSale) => boolean
  strong?: boolean
}

const goesBack = ({ apply_type }: AfterSale) => [BY_PARCEL, TO_STORE].includes(apply_type)

const actions: Action[] = [
  { name: 'remark', label: '订单备注', when: () => true },
  { name: 'review', label: '退款审核', when: (each) => (each.apply_type === MONEY_ALONE || goesBack(each)) && each.refund_type === APPLIED, strong: true },
  { name: 'track', label: '查看物流', when: ({ apply_type, refund_type }) => apply_type === BY_PARCEL && refund_type === SENT_BACK },
  {
    name: 'receive',
    label: '确认收货',
    when: (each) => (each.apply_type === MONEY_ALONE || goesBack(each)) && [RETURN_AGREED, SENT_BACK].includes(each.refund_type),
    strong: true,
  },
]

export const worksOf = (afterSale: AfterSale) => actions.filter(({ when }) => when(afterSale))

/** The next step is to have the goods sent back, not yet to pay. */
export const isReturnAsked = (afterSale: AfterSale) => goesBack(afterSale) && [APPLIED, RETURN_ASKED].includes(afterSale.refund_type)

/** Carries out what those who sell tap on an after-sale; `changed` hears of a new note. */
export function useAfterSaleWork(side: () => Side, changed: () => void) {
  const isErp = useErp(side)

  const { run } = useTask(async (work: AfterSaleWork, afterSale: AfterSale) => {
    const { order_id, remark } = afterSale
    if (work === 'track') return () => openPage('pages_d/admin/logistics/index', { orderId: order_id, type: 'refund' })
    if (work !== 'remark') {
      if (isErp.value && isReturnAsked(afterSale)) return toast('商城已接入ERP，请在ERP系统中操作')
      return () => openPage('pages_d/admin/refund/index', { id: order_id, storeNum: side().storeNum })
    }
    const text = await askRemark(remark)
    if (!text) return
    const { message } = await withLoading('', () => side().remarkAfterSale({ order_id, remark: text }))
    toast(message || '备注成功')
    changed()
  })
  return run
}
