import { computed, reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import type { Page } from '@/api/answers'
import { isLoginMissing, takeAnyFailure, together, type ApiFailure } from '@/api/failure'
import { toast } from '@/utils/feedback'
import { noteTopPage } from '@/utils/navigate'
import { whenAnswerLost } from './useChanges'
import { useRecovery } from './useRecovery'

interface Options<Row, More> {
  /** What the list is asked for, a tab or a searched name: once it has been loaded, another choice loads it anew. */
  by?: WatchSource[]
  /** Takes what an answer tells beside its rows; one to an older query is dropped with them. */
  answered?: (answer: Page<Row> & More) => void
  pageSize?: number
  /** Names a row. Rows that move between pages while the user reads then show once. */
  key?: (row: Row) => unknown
}

/** Pages that a renewal asks for side by side. */
const AT_ONCE = 3

type Kind = 'first' | 'refresh' | 'more'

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
  const loading = ref<Kind | null>(null)
  const failure = shallowRef<ApiFailure>()
  const ended = ref(false)
  let page = 0
  let query = 0
  let failed: Kind | undefined
  /** How many rows the server puts on a page, whatever it was asked for. */
  let fullPage = pageSize
  /** Rows have gone, here and at the server: those on later pages have moved up. */
  let moved = false
  /** Which ones: an answer that was already on its way may still hold them. */
  let gone: ((row: Row) => boolean)[] = []

  /** Rows that have moved from one page to another come with both. */
  const once = (all: Row[]) => [...new Map(all.map((row) => [key(row) ?? row, row])).values()]

  function take({ rows: found, total: all, isLast }: Page<Row>, kind: Kind) {
    const more = found.filter((row) => !gone.some((matches) => matches(row)))
    rows.value = once(kind === 'more' ? [...rows.value, ...more] : more)
    total.value = all ?? rows.value.length
    ended.value = isLast || !found.length || (all === undefined ? found.length < fullPage : rows.value.length >= all)
  }

  const pagesOf = (all: Row[]) => (fullPage ? Math.floor(all.length / fullPage) : 0)

  /** All pages up to this one, as one. */
  async function loadUpTo(last: number): Promise<Page<Row> & More> {
    const answer = await load(1, last * pageSize)
    if (last === 1) fullPage = answer.rows.length
    const isWhole = last === 1 || answer.rows.length >= Math.min(rows.value.length, answer.total ?? Infinity)
    return isWhole ? answer : loadRest(answer, last)
  }

  /** What a server doesn't put on one page, a few of its own pages at a time. */
  async function loadRest(begun: Page<Row> & More, last: number) {
    const done = pagesOf(begun.rows)
    const pages = [{ ...begun, rows: begun.rows.slice(0, done * fullPage) }]
    for (let next = done + 1; next <= last; next += AT_ONCE) {
      const count = Math.min(AT_ONCE, last - next + 1)
      pages.push(...(await together(Array.from({ length: count }, (_, index) => load(next + index, pageSize)))))
    }
    return { ...pages.at(-1)!, rows: pages.flatMap((page) => page.rows) }
  }

  async function request(kind: Kind, { ready, pages = 1 }: { ready?: Promise<unknown>; pages?: number } = {}) {
    const mine = ++query
    const known = moved ? pagesOf(rows.value) : page
    const next = kind === 'more' ? known + 1 : pages
    const isOnTop = noteTopPage()
    loading.value = kind
    failure.value = undefined
    try {
      if (ready) await ready
      if (mine !== query) return
      if (kind !== 'more') gone = []
      const before = gone.length
      const answer = await (kind === 'more' ? load(next, pageSize) : loadUpTo(next))
      if (mine !== query) return
      page = next
      moved = gone.length > before
      take(answer, kind)
      answered(answer)
    } catch (error) {
      const taken = takeAnyFailure(error)
      if (mine !== query) return
      failure.value = taken
      failed = kind
      if (kind === 'refresh' && rows.value.length && !isLoginMissing(taken.code) && isOnTop()) toast(taken.message)
    } finally {
      if (mine === query) loading.value = null
    }
    fillUp()
    return !failure.value
  }

  /** What is left after a removal may be too short to scroll on to the next rows. */
  function fillUp() {
    if (page && rows.value.length < fullPage && !loading.value && !ended.value && !failure.value) request('more')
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
    failure.value = undefined
    if (moved) await request('more')
    if (!ended.value && !failure.value) await request(page ? 'more' : 'first')
  }

  const renew = () => request(rows.value.length ? 'refresh' : 'first', { pages: Math.max(page, 1) })

  function retry() {
    if (!rows.value.length) return reload()
    return failed === 'refresh' ? renew() : loadMore()
  }
  useRecovery(() => failure.value, retry)
  whenAnswerLost(renew)
  // Choices that change together make one request.
  watch(by, () => query && reload(Promise.resolve()), { flush: 'sync' })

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
      moved ||= left.length < rows.value.length
      rows.value = left
      gone.push(matches)
      fillUp()
    },
  })
}

export type PagedList<Row extends object> = ReturnType<typeof usePagedList<Row>>
