import { computed, reactive, ref, watch } from 'vue'
import { api } from '@/api'
import { splitTexts } from '@/components/cooperation/orderFacts'
import { useSubmit } from '@/composables/forms/useSubmit'
import { announce } from '@/composables/records/useChanges'
import { toast } from '@/screen/feedback'
import type { OrderDetail } from './order'

/** The report of how a bid has ended. One that the platform has not checked yet can be corrected. */
export function useResult(detail: () => OrderDetail | undefined, type: () => 1 | 2, sent: () => void) {
  const isWon = ref(true)
  const contract = ref<string[]>([])

  watch(
    () => JSON.stringify(detail()?.result),
    () => {
      const result = detail()?.result
      if (!result) return
      isWon.value = result.state === 1
      contract.value = isWon.value ? splitTexts(result.images) : []
    },
    { flush: 'sync' },
  )

  const { submit, busy, leadOn } = useSubmit(
    async () => {
      const { order, result } = detail()!
      const earlier = result?.state === 1 ? { ...result, bid: result.id } : {}
      await api.money.createBidResult.get({
        sign_time: '',
        price_num: '',
        construction_time: '',
        completion_time: '',
        content: '',
        ...earlier,
        id: order.id,
        type: type(),
        state: isWon.value ? 1 : 0,
        images: contract.value.join(),
      })
      sent()
      toast('提交成功')
      announce('dispatches')
      leadOn()
    },
    { checks: () => [[isWon.value && !contract.value.length, '请上传施工合同']] },
  )

  /** What can be changed. */
  const entry = computed(() => (detail()?.phase === 'report' ? reactive({ isWon, contract }) : undefined))

  return { isWon, contract, entry, submit, busy }
}
