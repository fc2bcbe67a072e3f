import { useTask } from '@/composables/actions/useTask'
import { mall } from '@/mall/api'
import type { AfterSaleRow, ApplyKind } from '@/mall/endpoints/afterSale'
import { openPage } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { isUnderWay, REFUSED } from './refunds'

export const applyKinds: Record<ApplyKind, string> = {
  1: '仅退款',
  2: '退货退款(快递退回)',
  3: '退货退款(到店退货)',
  4: '商家主动退款',
}

/** On a card. */
export const shortKinds: Record<ApplyKind, string> = { 1: '仅退款', 2: '退货退款', 3: '到店退货', 4: '商家退款' }

/** As the buyer reads them. */
export const stageNames: Record<number, string> = {
  0: '申请中',
  1: '退款中',
  2: '退货中',
  3: '已拒绝',
  4: '待退回',
  5: '已退回',
  6: '已退款',
}

const APPLIED = 0
const RETURN_AGREED = 4
const SENT_BACK = 5

type Subject = Pick<AfterSaleRow, 'id' | 'order_id' | 'refund_type' | 'is_cancel' | 'apply_type'>
export type AfterSaleAction = 'remove' | 'cancel' | 'track' | 'sendBack' | 'again'

interface Action {
  name: AfterSaleAction
  label: string
  when: (record: Subject, stage: number) => boolean
  strong?: boolean
}

const isOver = (refund_type: number) => !isUnderWay({ refund_type })
const goesBack = ({ apply_type }: Subject) => [2, 3].includes(apply_type)

/** What the buyer may do with an after-sale, the way on at the end. */
const actions: Action[] = [
  { name: 'remove', label: '删除记录', when: ({ is_cancel }, stage) => isOver(stage) || Boolean(is_cancel) },
  { name: 'cancel', label: '撤销售后', when: ({ is_cancel }, stage) => !isOver(stage) && !is_cancel && stage >= APPLIED },
  { name: 'track', label: '返件信息', when: (_, stage) => stage === SENT_BACK },
  {
    name: 'sendBack',
    label: '退回商品',
    when: (record, stage) => stage === RETURN_AGREED && !record.is_cancel && goesBack(record),
    strong: true,
  },
  { name: 'again', label: '再次申请', when: (_, stage) => stage === REFUSED, strong: true },
]

export const afterSaleActions = (record: Subject) => actions.filter(({ when }) => when(record, record.refund_type))

/** Carries out what the buyer taps on an after-sale; `changed` hears what has been done to it, if its page is still on top. */
export function useAfterSaleActions(changed: (record: Subject, action: AfterSaleAction) => void) {
  async function change(record: Subject, action: AfterSaleAction, send: () => Promise<{ message: string }>) {
    const { message } = await withLoading('', send)
    toast(message || '操作成功')
    return () => changed(record, action)
  }

  const { run } = useTask(async (action: AfterSaleAction, record: Subject) => {
    const { id, order_id } = record
    if (action === 'track') return () => openPage('pages_d/goods/goods_logistics/index', { orderId: order_id, type: 'refund' })
    if (action === 'sendBack') return () => openPage('pages_d/goods/order_refund_goods/index', { orderId: order_id })
    if (action === 'again') return change(record, action, () => mall.afterSale.orderRefundAgain({ id }))
    const isCancel = action === 'cancel'
    const question = isCancel
      ? { title: '取消申请', content: '您确定放弃此次申请吗?', confirmText: '取消申请', cancelText: '再想想' }
      : { title: '删除订单', content: '确定删除该订单?', confirmText: '删除' }
    if (!(await confirm(question))) return
    return change(record, action, () =>
      isCancel ? mall.afterSale.cancelRefundOrder({ order_id }) : mall.afterSale.refundOrderDel({ order_id }),
    )
  })
  return run
}
