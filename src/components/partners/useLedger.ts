import dayjs from 'dayjs'
import { computed, reactive, ref, shallowRef } from 'vue'
import type { Id } from '@/api/types/values'
import { usePagedList } from '@/composables/lists/usePagedList'
import type { Ledger, LedgerAnswer } from './ledgers'

type Sums = Pick<LedgerAnswer, 'fee' | 'count_fee' | 'parts'>
const unknown: Sums = { fee: '', count_fee: '' }

interface Options {
  /** The store or company whose income it is. */
  owner?: () => Id
  /** Hears of each answer, and of what was asked. */
  answered?: (answer: LedgerAnswer, search: { name: string; type: number }) => void
}

/** Income by month (or year), one kind at a time, and what is searched in it. */
export function useLedger(ledgers: () => Ledger[], { owner = () => 0, answered = () => {} }: Options = {}) {
  const tab = ref(0)
  const ledger = computed(() => ledgers()[tab.value]!)
  const period = ref(dayjs().format('YYYY-MM'))
  const type = ref(0)
  const name = ref('')
  const sums = shallowRef(unknown)

  const wanted = () => {
    const [year = '', month = ''] = period.value.split('-')
    return { owner: owner(), year, month, type: type.value, name: name.value.trim() }
  }
  /** What the list shows, while the user chooses and types what it will show next. */
  let asked = wanted()

  const list = usePagedList(
    async (page) => {
      const answer = await ledger.value.read({ ...asked, page })
      return { answer, ...answer.rows }
    },
    {
      answered({ answer }) {
        sums.value = answer
        answered(answer, asked)
      },
      key: ({ id }) => id,
    },
  )

  function load() {
    asked = wanted()
    sums.value = { ...sums.value, count_fee: '' }
    return list.reload()
  }

  /** Other income than before: nothing that is known of that holds. */
  function open() {
    sums.value = unknown
    return load()
  }

  return reactive({
    ledgers: computed(ledgers),
    ledger,
    tab,
    period,
    type,
    name,
    sums,
    list,
    open,
    load,
    /** For a pull, which the list itself answers. */
    renew: () => void (asked = wanted()),
    choose(index: number) {
      tab.value = index
      name.value = ''
      return open()
    },
    choosePeriod(next: string) {
      period.value = next
      return load()
    },
    chooseType(next: number) {
      type.value = next
      if (ledger.value.eager) load()
    },
  })
}

export type LedgerState = ReturnType<typeof useLedger>
