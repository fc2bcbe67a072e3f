import { computed, reactive, ref, watch } from 'vue'
import { readPage } from '@/api/answers'
import { track } from '@/api/track'
import type { BidTask } from '@/api/types/cooperation'
import { usePagedList } from '@/composables/lists/usePagedList'
import { useOrderStore } from '@/store/order'
import { modes } from '../cooperationModes'
import { requestStates } from './requests'

/** The member's cooperation orders of one state. */
export function useRequests() {
  const store = useOrderStore()
  const tab = ref(0)
  /** 0 all, else the mode of cooperation. */
  const mode = ref(0)

  const list = usePagedList<BidTask>(
    async (page) => {
      const { key, read } = requestStates[tab.value]!
      const answer = readPage<BidTask>(await read({ page, type: mode.value }))
      if (key === 'waiting' && !mode.value) store.getNum(answer.total ?? answer.rows.length)
      return answer
    },
    { key: ({ id }) => id },
  )

  /** An order was paid or placed elsewhere. */
  watch(
    () => store.num,
    (count) => {
      const isKnown = mode.value > 0 || list.loading || count === list.total
      if (!tab.value && !isKnown) list.renew()
    },
  )

  return reactive({
    tab,
    mode,
    list,
    state: computed(() => requestStates[tab.value]!.key),
    modeName: computed(() => modes[mode.value]!),
    chooseTab(index: number) {
      if (index !== tab.value) {
        track({ event_name: 'switch_cooperation_status', cooperative_state: requestStates[index]!.name })
      }
      tab.value = index
      list.reload()
    },
    chooseMode(index: number) {
      mode.value = index
      list.reload()
    },
  })
}

export type Requests = ReturnType<typeof useRequests>
