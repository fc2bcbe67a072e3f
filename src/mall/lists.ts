import type { Page } from '@/api/answers'

/** The mall's server writes a page of a list as its rows alone, or with the count of all. */
export type MallPage<Row> = Row[] | { list: Row[] | null; count?: number | string } | null

/** Without a count the list ends with the first page that isn't full. */
export function readMallPage<Row>({ result }: { result: MallPage<Row> }, limit: number): Page<Row> {
  const list = Array.isArray(result) ? result : result?.list
  const rows = Array.isArray(list) ? list : []
  const count = Array.isArray(result) ? undefined : result?.count
  if (count != null && count !== '' && Number(count) >= 0) return { rows, total: Number(count) }
  return { rows, isLast: rows.length < limit }
}
