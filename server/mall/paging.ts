import type { Paging } from '../../src/mall/values'

/** A page of a list, as most of the mall's lists answer it: the rows alone. */
export function rowsOf<Row>(rows: Row[], { page, limit }: Paging): Row[] {
  const size = Math.min(Math.max(Number(limit) || 20, 1), 100)
  const start = (Math.max(Number(page) || 1, 1) - 1) * size
  return rows.slice(start, start + size)
}
