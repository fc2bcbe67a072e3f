import { computed, reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import type { Page } from '@/api/answers'
import { isLoginMissing, takeAnyFailure, type ApiFailure } from '@/api/failure'
import { whenAnswerLost } from '@/composables/records/useChanges'
import { useRecovery } from '@/composables/records/useRecovery'
import { noteTopPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { goneRows } from './goneRows'
import { listPages } from './listPages'

interface Options<Row, More> {
  /** What the list is asked for, a tab or a searched name: once it has been loaded, another choice loads it anew. */
  by?: WatchSource[]
  /** Takes what an answer tells beside its rows; one to an older query is dropped with them. */
  answered?: (answer: Page<Row> & More) => void
  pageSize?: number
  /** Names a row. Rows that move between pages while the user reads then show once. */
  key?: (row: Row) => unknown
}

/** The first rows of a query, those that stand there once more, or some more of them. */
type Kind = 'first' | 'refresh' | 'more'

interface Request {
  kind: Kind
  isUnderWay: boolean
  failure?: ApiFailure
}

/**
 * The pages of a list, as `readPage` gives them. A reload drops the answers of older queries; a failed page
 * can be tried again; the list ends when it holds `total` entries. Failures show in the list; of a renewal that
 * failed the user hears, too.
 */
export function usePagedList<Row extends object, More extends object = object>(
  load: (page: number, pageSize: number) => Promise<Page<Row> & More>,
  { by = [], answered = () => {}, pageSize = 10, key = (row) => row }: Options<Row, More> = {},
) {
  const rows = shallowRef<Row[]>([])
  /** Unknown until the first answer to a query. */
  const total = ref<number>()
  const ended = ref(false)
  /** The last request: the answer to an older one is dropped. */
  const last = shallowRef<Request>()
  const loading = computed(() => (last.value?.isUnderWay ? last.value.kind : null))
  const failure = computed(() => last.value?.failure)
  const pages = listPages(load, pageSize)
  const gone = goneRows<Row>()
  /** The last page that has come. */
  let page = 0

  /** Rows that have moved from one page to another come with both. */
  const once = (all: Row[]) => [...new Map(all.map((row) => [key(row) ?? row, row])).values()]

  function take(kind: Kind, { rows: sent, total: all, isLast }: Page<Row>, found: Row[]) {
    rows.value = once(kind === 'more' ? [...rows.value, ...found] : found)
    total.value = all ?? rows.value.length
    ended.value = isLast || !sent.length || (all === undefined ? pages.isShort(sent) : rows.value.length >= all)
  }

  /** Of the last request, which also answers for those before it. */
  let outcome: Promise<boolean>
  /** Resolves to whether the rows have come. `upTo` names the last page of what is asked for anew. */
  const request = (kind: Kind, { ready, upTo = 1 }: { ready?: Promise<unknown>; upTo?: number } = {}) => (outcome = send(kind, upTo, ready))

  async function send(kind: Kind, upTo: number, ready?: Promise<unknown>): Promise<boolean> {
    const mine: Request = { kind, isUnderWay: true }
    last.value = mine
    const isOld = () => last.value !== mine
    const end = (reason?: ApiFailure) => void (isOld() || (last.value = { kind, isUnderWay: false, failure: reason }))

    const isOnTop = noteTopPage()
    const next = kind === 'more' ? (gone.haveMoved() ? pages.countIn(rows.value) : page) + 1 : upTo
    try {
      if (ready) await ready
      if (isOld()) return outcome
      const withoutGone = gone.ask(kind !== 'more')
      const answer = await (kind === 'more' ? pages.one(next) : pages.upTo(next, rows.value.length))
      if (isOld()) return outcome
      page = kind === 'more' ? next : Math.max(pages.countIn(answer.rows), 1)
      take(kind, answer, withoutGone(answer.rows))
      answered(answer)
      end()
    } catch (error) {
      const taken = takeAnyFailure(error)
      if (isOld()) return outcome
      end(taken)
      if (kind === 'refresh' && rows.value.length && !isLoginMissing(taken.code) && isOnTop()) toast(taken.message)
    }
    fillUp()
    return !failure.value
  }

  /** What is left after a removal may be too short to scroll on to the next rows. */
  function fillUp() {
    if (page && pages.isShort(rows.value) && !loading.value && !ended.value && !failure.value) request('more')
  }

  /** Another query: the old rows go at once, the request goes out when `ready` has settled. */
  function reload(ready?: Promise<unknown>) {
    rows.value = []
    total.value = undefined
    ended.value = false
    page = 0
    return request('first', { ready })
  }

  async function loadMore() {
    if (loading.value || ended.value) return
    // What has moved up from the next page comes first.
    if (gone.haveMoved() && !(await request('more'))) return
    if (!ended.value) await request(page ? 'more' : 'first')
  }

  const renew = () => request(rows.value.length ? 'refresh' : 'first', { upTo: Math.max(page, 1) })

  function retry() {
    if (!rows.value.length) return reload()
    return last.value?.kind === 'refresh' ? renew() : loadMore()
  }
  useRecovery(() => failure.value, retry)
  whenAnswerLost(() => last.value && renew())
  // Choices that change together make one request.
  watch(by, () => last.value && reload(Promise.resolve()), { flush: 'sync' })

  return reactive({
    rows,
    total,
    loading,
    failure,
    ended,
    empty: computed(() => !rows.value.length && !loading.value && !failure.value && ended.value),
    reload,
    /** The same query again, from its first page: the rows stay until the answer. */
    refresh: () => request('refresh'),
    /** As many rows as there are, as they are now: for a page that the user comes back to. */
    renew,
    loadMore,
    retry,
    update(matches: (row: Row) => boolean, change: Partial<Row>) {
      rows.value = rows.value.map((row) => (matches(row) ? { ...row, ...change } : row))
    },
    remove(matches: (row: Row) => boolean) {
      const left = rows.value.filter((row) => !matches(row))
      if (total.value) total.value -= rows.value.length - left.length
      gone.add(matches, left.length < rows.value.length)
      rows.value = left
      fillUp()
    },
  })
}

export type PagedList<Row extends object> = ReturnType<typeof usePagedList<Row>>
