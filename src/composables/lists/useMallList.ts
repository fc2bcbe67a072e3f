import type { WatchSource } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import { readMallPage, type MallPage } from '@/mall/lists'
import { usePagedList } from './usePagedList'

/** More cards with pictures at once hold up the scrolling. */
export const CARDS_AT_ONCE = 10

interface Options<Row> {
  /** Rows on a page. */
  limit?: number
  key?: (row: Row) => unknown
  by?: WatchSource[]
}

/** A list of the mall's server: `useMallList((paging) => mall.addresses.getAddressList(paging))`. */
export const useMallList = <Row extends object>(
  load: (paging: { page: number; limit: number }) => Promise<ApiResponse<MallPage<Row>>>,
  { limit = 20, ...options }: Options<Row> = {},
) => usePagedList(async (page, size) => readMallPage(await load({ page, limit: size }), size), { pageSize: limit, ...options })
