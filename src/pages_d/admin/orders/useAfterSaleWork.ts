import { useTask } from '@/composables/actions/useTask'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import type { Side } from '../sides'
import { isReturnAsked, type AfterSale, type AfterSaleWork } from './afterSaleActions'
import { changeRemark, useErp } from './useOrderWork'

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
    const text = await changeRemark(remark, (remark) => side().remarkAfterSale({ order_id, remark }))
    if (text) changed()
  })
  return run
}
