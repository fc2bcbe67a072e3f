import type { ApiResponse, Paged } from './endpoint'
import { ApiFailure, FAILED, inPassing } from './failure'

/** Servers spell "nothing" in many ways. */
const isNothing = (value: unknown) =>
  value === null || value === undefined || value === '' || (typeof value === 'object' && !Object.keys(value).length)

/** The record that an answer holds, if any. */
export const readRecord = <Record extends object>({ result }: ApiResponse<Record | null>): Record | undefined =>
  isNothing(result) ? undefined : (result as Record)

/** What an answer holds, where nothing goes on without it: one that holds nothing has failed. */
export function needResult<Result>({ result }: ApiResponse<Result>): NonNullable<Result> {
  if (isNothing(result)) throw inPassing(new ApiFailure(500, FAILED, null, true, true))
  return result!
}

/** A page of a list, as lists take it. */
export interface Page<Row> {
  rows: Row[]
  /** Count of all entries, when the server tells it. */
  total?: number
  /** Known without a count. */
  isLast?: boolean
}

type Listed<Row> = Paged<Row> | { list: Paged<Row> } | { data: Row[] } | Row[] | null | undefined

/** The rows that an answer holds, whole lists and pages alike. */
export function readPage<Row>({ result }: { result: Listed<Row> }): Page<Row> {
  if (Array.isArray(result)) return { rows: result, total: result.length }
  const page = result && 'list' in result ? result.list : (result as Paged<Row> | undefined)
  const rows = Array.isArray(page?.data) ? page.data : []
  const total = Number(page?.total)
  return { rows, total: page?.total == null || Number.isNaN(total) ? (rows.length ? undefined : 0) : total }
}
