import dayjs from 'dayjs'
import { computed, reactive, ref } from 'vue'
import { track } from '@/api/track'
import { usePagedList } from '@/composables/lists/usePagedList'
import { useSideLoad } from '@/composables/records/useSideLoad'
import { boostKinds, type Boost, type BoostTotals } from './boosts'

const PAGE_SIZE = 10
const thisMonth = () => dayjs().format('YYYY-MM')

/** The member's paid promotions of a month, of one kind at a time, with the totals of both. */
export function useBoosts(pageId: () => string) {
  const tab = ref(0)
  /** "2027-01" */
  const month = ref(thisMonth())
  const totals = ref<Partial<BoostTotals>>({})

  async function read(index: number, page: number, page_size = PAGE_SIZE) {
    const asked = month.value
    const answer = await boostKinds[index]!.read({ page, page_size, top_date: asked, msg_date: asked })
    if (asked === month.value) totals.value = { ...totals.value, ...answer.totals }
    return answer.page
  }

  const list = usePagedList<Boost>((page, pageSize) => read(tab.value, page, pageSize), {
    pageSize: PAGE_SIZE,
    key: ({ id }) => id,
  })
  const countOthers = useSideLoad(() => read(1 - tab.value, 1))
  const tell = (details: object) => track({ event_name: 'filter_orders', page_id: pageId(), ...details })

  return reactive({
    tab,
    month,
    totals,
    list,
    kind: computed(() => boostKinds[tab.value]!),
    /** All of it, when the user comes to this half of the page. */
    load() {
      countOthers()
      return list.reload()
    },
    chooseTab(index: number) {
      tab.value = index
      month.value = thisMonth()
      totals.value = {}
      tell({ order_screen_type: boostKinds[index]!.name })
      countOthers()
      list.reload()
    },
    chooseMonth(next: string) {
      month.value = next
      totals.value = {}
      const [year, number] = next.split('-')
      tell({ year, month: number })
      countOthers()
      list.reload()
    },
  })
}

export type Boosts = ReturnType<typeof useBoosts>
