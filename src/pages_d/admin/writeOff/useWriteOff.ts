import { computed } from 'vue'
import { readRecord } from '@/api/answers'
import { usePieces } from '@/components/mall/orders/usePieces'
import { useTask } from '@/composables/actions/useTask'
import { whenAnswerLost } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { mall } from '@/mall/api'
import { confirm } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { BENEFITS, CARD, SERVICE } from './wayOn'

/** Cards and services are used one at a time. */
const USES = [CARD, BENEFITS, SERVICE]

/**
 * An order whose goods, or uses, are being written off: what is ticked, how much of it, and the write-off itself.
 * Goods are proposed one at a time, or `all` that are left; `done` hears whether that was all of the order.
 */
export function useWriteOff(auth: () => number, done: (isAll: boolean) => void, all = false) {
  /** What was ticked counts for this order, until some of it is written off. */
  let begun = 0
  const order = useRecord(
    async (oid: number) => readRecord(await mall.writeOff.orderCartInfo({ oid, auth: auth() })),
    ({ id }) => {
      if (id === begun) return
      begun = id
      pieces.begin()
      // Of several services the buyer wants one.
      if (!isUsed.value || pieces.rows.length === 1) pieces.selection.toggleAll()
    },
  )
  const isUsed = computed(() => USES.includes(Number(order.data?.product_type)))
  const pieces = usePieces(
    () => (order.data?.cart_info ?? []).map((goods) => ({ ...goods, productInfo: goods.cart_info?.productInfo ?? null })),
    ({ surplus_num }) => surplus_num || 0,
    ({ surplus_num }) => (all && !isUsed.value ? surplus_num : 1),
  )

  whenAnswerLost(async () => order.data && order.renew())

  const { run: submit, busy } = useTask(async () => {
    const { id } = order.data!
    const cart_ids = pieces.chosen
    if (!(await confirm({ title: '确认核销', content: '核销后不可撤回，是否确认核销？', confirmText: '确认' }))) return
    const { result } = await withLoading('核销中', () => mall.writeOff.orderWriteOff({ oid: id, auth: auth(), cart_ids }))
    begun = 0
    order.load(id)
    return () => done(Boolean(result?.isAll))
  })

  return { order, pieces, isUsed, submit, busy }
}

export type WriteOff = ReturnType<typeof useWriteOff>
