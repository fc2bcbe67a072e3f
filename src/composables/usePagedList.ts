import { computed, ref, shallowRef } from 'vue'

interface Page<Row> {
  rows: Row[]
  /** Count of all entries, when the server tells it. */
  total?: number
}

interface Options<Row> {
  pageSize?: number
  /** Names a row. Rows that move between pages while the user reads then show once. */
  key?: (row: Row) => unknown
}

/**
 * The pages of a list. A reload drops the answers of older queries; a failed page can be tried again;
 * the list ends when it holds `total` entries or a page comes short.
 */
export function usePagedList<Row extends object>(
  load: (page: number, pageSize: number) => Promise<Page<Row>>,
  { pageSize = 10, key = (row) => row }: Options<Row> = {},
) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const loading = ref<'first' | 'refresh' | 'more' | null>(null)
  const failed = ref(false)
  const ended = ref(false)
  let page = 0
  let query = 0
  /** Rows have gone, here and at the server: the next ones have moved up into the last page. */
  let moved = false

  function unknown(more: Row[]) {
    const known = new Set(rows.value.map(key))
    return more.filter((row) => !known.has(key(row)))
  }

  async function request(kind: 'first' | 'refresh' | 'more', ready?: Promise<unknown>) {
    const mine = ++query
    const next = kind === 'more' ? page + (moved ? 0 : 1) : 1
    loading.value = kind
    failed.value = false
    try {
      if (ready) await ready
      if (mine !== query) return
      const answer = await load(next, pageSize)
      if (mine !== query) return
      page = next
      moved = false
      rows.value = kind === 'more' ? [...rows.value, ...unknown(answer.rows)] : answer.rows
      total.value = answer.total ?? rows.value.length
      ended.value = answer.rows.length < pageSize || rows.value.length >= (answer.total ?? Infinity)
    } catch (error) {
      if (mine !== query) return
      failed.value = true
      throw error
    } finally {
      if (mine === query) loading.value = null
    }
  }

  return {
    rows,
    total,
    loading,
    failed,
    ended,
    empty: computed(() => !rows.value.length && !loading.value && !failed.value && ended.value),

    /** Another query: the old rows go at once, the request goes out when `ready` has settled. */
    reload(ready?: Promise<unknown>) {
      rows.value = []
      ended.value = false
      return request('first', ready)
    },
    /** The same query again: the rows stay until the answer. */
    refresh: () => request('refresh'),
    async loadMore() {
      if (loading.value || ended.value) return
      if (moved) await request('more')
      if (!ended.value) await request(page ? 'more' : 'first')
    },
    update(matches: (row: Row) => boolean, change: Partial<Row>) {
      rows.value = rows.value.map((row) => (matches(row) ? { ...row, ...change } : row))
    },
    remove(matches: (row: Row) => boolean) {
      const left = rows.value.filter((row) => !matches(row))
      moved = page > 0 && left.length < rows.value.length
      total.value -= rows.value.length - left.length
      rows.value = left
    },
  }
}

export type PagedList<Row extends object> = ReturnType<typeof usePagedList<Row>>
