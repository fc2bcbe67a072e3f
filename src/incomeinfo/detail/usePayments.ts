import dayjs from 'dayjs'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { api } from '@/api'
import type { MadePayment } from '@/api/types/fees'
import { pickDate } from '@/components/form/pickDate'
import { useSubmit } from '@/composables/forms/useSubmit'
import { confirm, toast } from '@/screen/feedback'
import type { OrderDetail } from './order'

const IN_CHECK = 2
const INCOMPLETE = '请先完善当前打款'

export const isInCheck = (payment: MadePayment | undefined) => payment?.confirm_state === IN_CHECK

/** The payments that a company has made for a won order. The last one can be written while the platform has not confirmed it. */
export function usePayments(detail: () => OrderDetail | undefined, type: () => 1 | 2, reload: () => Promise<unknown>) {
  /** The place of the payment that is being written. */
  const place = ref<number>()
  const amount = ref('')
  const time = ref('')
  const paid = computed(() => detail()?.paid ?? [])
  /** Where the next pick of a time starts. */
  const lastTime = shallowRef(dayjs().format('YYYY-MM-DD HH:mm:ss'))

  const entry = computed(() => (place.value === undefined ? undefined : reactive({ amount, time })))

  /** The place comes last: from then on the entry counts as begun. */
  function write(at: number | undefined, { confirm_price, confirm_price_time }: Partial<MadePayment> = {}) {
    amount.value = String(confirm_price ?? '').replace(/,/g, '')
    time.value = confirm_price_time ?? ''
    place.value = at
  }

  /** What is being written stays while the same payments stand there. */
  watch(
    () => [detail()?.phase, JSON.stringify(detail()?.paid)],
    () => {
      const now = detail()
      write(now?.phase === 'won' && !now.paid.length ? 0 : undefined)
    },
    { flush: 'sync' },
  )

  function add() {
    if (place.value !== undefined) toast(INCOMPLETE)
    else if (isInCheck(paid.value.at(-1))) toast('存在平台确认中的打款情况，不允许添加打款')
    else write(paid.value.length)
  }

  const correct = () => write(paid.value.length - 1, paid.value.at(-1))

  async function pickTime() {
    const year = dayjs().year()
    const limits = { min: `${year - 1}-01-01 00:00:00`, max: `${year + 2}-12-31 23:59:59` }
    const picked = await pickDate(time.value || lastTime.value, { title: '选择打款时间', mode: 'second', ...limits })
    if (!picked) return
    const before = paid.value[place.value! - 1]?.confirm_price_time
    if (before && picked < before) {
      confirm({ content: '当前打款时间必须大于上次打款时间', notice: true })
    } else {
      time.value = lastTime.value = picked
    }
  }

  const { submit, busy } = useSubmit(
    async () => {
      const at = place.value!
      const { confirm_order_price, correct_order_price } = api.money
      await (paid.value[at] ? correct_order_price : confirm_order_price).post({
        ...(paid.value[at] ?? { need_price: needAt(at) }),
        bid: detail()!.order.id,
        type: type(),
        price_num: at + 1,
        price_amount: amount.value,
        price_time: time.value,
      })
      await reload()
      toast('提交成功')
    },
    { checks: () => [[!Number(amount.value) || !time.value, INCOMPLETE]], stays: true },
  )

  /** What is due with a payment; further ones are like the first. */
  function needAt(at: number) {
    const due = detail()?.due ?? []
    return due[at]?.need_price || due[0]?.need_price || ''
  }

  return { paid, place, amount, time, entry, add, correct, pickTime, needAt, submit, busy }
}
