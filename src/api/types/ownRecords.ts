import type { Id } from './values'

/** Fields of a record that a company keeps of itself; which ones depends on its kind. */
export type OwnRecordFields = Record<string, unknown>

export type OwnRecord = OwnRecordFields & { id: number }

export interface OwnRecordKey {
  id: Id
  eid: Id
}

export interface OwnRecordsQuery {
  eid: number
  page: number
  page_size: number
  /** What is searched for, in the field that its kind names. */
  [search: string]: unknown
}
