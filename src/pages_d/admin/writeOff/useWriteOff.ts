import { computed, ref } from 'vue'
import { readRecord } from '@/api/answers'
import { useRecord } from '@/composables/useRecord'
import { useSelection } from '@/composables/useSelection'
import { useTask } from '@/composables/useTask'
import { mall } from '@/mall/api'
import type { WriteOffGoods } from '@/mall/endpoints/writeOff'
import { confirm } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { BENEFITS, CARD, SERVICE } from './wayOn'

const leftOf = ({ surplus_num }: WriteOffGoods) => Number(surplus_num) || 0

/** Cards and services are used one at a time. */
const USES = [CARD, BENEFITS, SERVICE]

/**
 * An order whose goods, or uses, are being written off: what is ticked, how much of it, and the write-off itself.
 * `first` says how many goods are proposed of those left, `done` hears whether that was all of the order.
 */
export function useWriteOff(auth: () => number, done: (isAll: boolean) => void, first = (_left: number) => 1) {
  const counts = ref<Record<number, number>>({})

  const order = useRecord(
    async (oid: number) => readRecord(await mall.writeOff.orderCartInfo({ oid, auth: auth() })),
    ({ cart_info }) => {
      const open = (cart_info ?? []).filter(leftOf)
      counts.value = Object.fromEntries(open.map((goods) => [goods.cart_id, isUsed.value ? 1 : first(leftOf(goods))]))
      selection.end()
      // Of several services the buyer wants one.
      if (!isUsed.value || open.length === 1) selection.toggleAll()
    },
  )
  const isUsed = computed(() => USES.includes(Number(order.data?.product_type)))
  const goods = computed(() => order.data?.cart_info ?? [])
  const selection = useSelection(() => goods.value.filter(leftOf), ({ cart_id }) => cart_id)
  const pieces = computed(() => selection.ids.map((cart_id) => ({ cart_id, cart_num: counts.value[cart_id]! })))
  const total = computed(() => pieces.value.reduce((sum, { cart_num }) => sum + cart_num, 0))

  const { run: submit, busy } = useTask(async () => {
    const { id } = order.data!
    const cart_ids = pieces.value
    if (!(await confirm({ title: '确认核销', content: '核销后不可撤回，是否确认核销？', confirmText: '确认' }))) return
    try {
      const { result } = await withLoading('核销中', () => mall.writeOff.orderWriteOff({ oid: id, auth: auth(), cart_ids }))
      return () => done(Boolean(Number(result?.isAll)))
    } finally {
      // Also without an answer it may have happened: the next tap goes by what is left now.
      order.load(id)
    }
  })

  return { order, goods, selection, counts, total, submit, busy, leftOf, isUsed }
}

export type WriteOff = ReturnType<typeof useWriteOff>
