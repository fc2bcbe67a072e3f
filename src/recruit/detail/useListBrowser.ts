import { onScopeDispose, ref } from 'vue'
import { readPage } from '@/api/answers'
import type { ApiResponse, Paged } from '@/api/endpoint'
import { ApiFailure, takeFailure } from '@/api/failure'
import type { PageQuery } from '@/api/types/values'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'

interface Options<Row, Query> {
  fetch: (query: Query) => Promise<ApiResponse<Paged<Row>>>
  /** Resolves to whether the entry is on the screen. */
  show: (row: Row) => Promise<boolean>
  isShown: (row: Row) => boolean
  /** Field of the query with which the list goes on beyond its total. */
  openEnded: keyof Query
  /** Lets a tap through. */
  accept: () => boolean
}

const PAGE_SIZE = 10
const LEFT = 'left'

/** Steps through the list that a page was opened from, with that list's own query. */
export function useListBrowser<Row, Query extends PageQuery>(options: Options<Row, Query>) {
  const { fetch, show, isShown, openEnded, accept } = options
  const browsing = ref(false)
  const rows = new Map<number, Row>()
  let query = {} as Query
  let position = 0
  let total = 0
  let running: { page: number; answer: Promise<void> } | undefined
  /** Whoever leaves the page doesn't wait for its next entry. */
  const left = new Promise<typeof LEFT>((resolve) => onScopeDispose(() => resolve(LEFT)))

  async function fetchPage(page: number) {
    const answer = readPage(await fetch({ ...query, page, page_size: PAGE_SIZE }))
    total = answer.total ?? 0
    answer.rows.forEach((row, index) => rows.set((page - 1) * PAGE_SIZE + index, row))
  }

  /** The entry there, with its page of the list when that hasn't been fetched yet. */
  async function entryAt(index: number) {
    const page = Math.floor(index / PAGE_SIZE) + 1
    if (index >= 0 && !rows.has(index)) {
      if (running?.page !== page) running = { page, answer: fetchPage(page) }
      await running.answer.finally(() => (running = undefined))
    }
    return rows.get(index)
  }

  /** The place after or before the shown entry. One that was marked has left the list, and the next has moved up. */
  async function placeBeside(by: 1 | -1) {
    await entryAt(position)
    const [index] = [...rows].find(([, row]) => isShown(row)) ?? []
    return index === undefined ? position + Math.min(by, 0) : index + by
  }

  /** The entry after or before the shown one; none where the list ends. */
  async function find(by: 1 | -1): Promise<{ index: number; row: Row } | undefined> {
    const index = await placeBeside(by)
    if (index >= total && !query[openEnded]) return
    const row = await entryAt(index)
    // It has moved up onto the page before.
    if (row && isShown(row)) return find(by)
    return row && { index, row }
  }

  async function move(by: 1 | -1) {
    if (!accept()) return
    try {
      const found = await withLoading('加载中...', () => Promise.race([find(by), left]))
      if (found === LEFT) return
      if (!found) return toast(by < 0 ? '已经是第一个了' : '已经是最后一个了')
      if (await show(found.row)) position = found.index
    } catch (error) {
      if (!(error instanceof ApiFailure)) throw error
    }
  }

  return {
    browsing,
    /** An empty query: the page was not opened from a list. Resolves to the entry at the position. */
    async start(listQuery: Query, index: number) {
      browsing.value = Object.keys(listQuery).length > 0
      query = listQuery
      position = index
      return browsing.value ? entryAt(index).catch((error) => void takeFailure(error)) : undefined
    },
    /** The list has changed at the server. */
    forget: () => rows.clear(),
    previous: () => move(-1),
    next: () => move(1),
  }
}
