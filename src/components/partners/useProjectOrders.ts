import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { together } from '@/api/failure'
import type { ManagerType, OrderFilter, OrderStage } from '@/api/types/serviceWork'
import { usePagedList } from '@/composables/lists/usePagedList'
import { whenAnswerLost } from '@/composables/records/useChanges'
import { useSideRecord } from '@/composables/records/useRecord'
import { openSheet } from '@/screen/feedback'
import OrderFilterSheet from './OrderFilterSheet.vue'
import { stageTabs, type StageCounts } from './orderStages'

/** Whose orders they are. */
interface OrderViewer {
  identity: ManagerType
  /** None: all that the member has to do with. */
  store?: number
  /** Answers for the store, and so sees what it has still to accept. */
  accepts?: boolean
}

/** A member's cooperation orders by their stages, each with its count, and what narrows them. */
export function useProjectOrders() {
  const viewer = shallowRef<OrderViewer>({ identity: 5 })
  const stage = ref<OrderStage>(1)
  const name = ref('')
  const filter = shallowRef<Partial<OrderFilter>>({})

  const list = usePagedList(
    async (page) => {
      const { identity: manager_type, store: sign_service_id } = viewer.value
      const query = { page, pro_name: name.value.trim(), sign_service_id }
      return stage.value === 0
        ? readPage(await api.me.wait_accept_bids({ ...query, sign_service_id: sign_service_id! }))
        : readPage(await api.index.getFeeList.post({ ...query, manager_type, type: stage.value, ...filter.value }))
    },
    { by: [viewer, stage, name, filter], key: ({ id }) => id },
  )

  const counts = useSideRecord(async ({ identity, store, accepts }: OrderViewer): Promise<StageCounts> => {
    const [projects, waiting] = await together([
      api.me.myProjectListCount.post({ manager_type: identity, sign_service_id: store }),
      accepts ? api.me.wait_accept_bid_count({ sign_service_id: store! }) : undefined,
    ])
    return { ...readRecord(projects), ...(waiting && readRecord(waiting)) }
  })
  const count = () => counts.renew(viewer.value)
  whenAnswerLost(count)

  const tabs = computed(() => stageTabs(Boolean(viewer.value.accepts), counts.data ?? {}))

  function show(next: OrderStage) {
    stage.value = next
    name.value = ''
    filter.value = {}
    count()
  }

  async function narrow() {
    const chosen = await openSheet<Partial<OrderFilter>>(OrderFilterSheet, { stage: stage.value, filter: filter.value })
    if (chosen) filter.value = chosen
  }

  return reactive({
    list,
    name,
    tabs,
    viewer,
    stage,
    place: computed(() => tabs.value.findIndex(({ type }) => type === stage.value)),
    isNarrowed: computed(() => Object.values(filter.value).some((value) => Number(value) !== 0)),
    /** The orders of somebody else, from their first stage or from the given one. */
    view(next: OrderViewer, first?: number) {
      viewer.value = next
      const offered = stageTabs(Boolean(next.accepts), {}).map(({ type }) => type)
      show(offered.find((type) => type === first) ?? offered[0]!)
      list.reload()
    },
    choose: ({ index }: { index: number }) => show(tabs.value[index]!.type),
    count,
    narrow,
    /** Something has happened to an order. */
    renew() {
      count()
      return list.renew()
    },
  })
}

export type ProjectOrders = ReturnType<typeof useProjectOrders>
