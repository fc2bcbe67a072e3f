import type { Id, WrittenTime } from './values'

/** Fields of a record that a company keeps of itself; which ones depends on its kind. */
export type OwnRecordFields = Record<string, unknown>

type OwnDate =
  | 'caseCreateTime'
  | 'changeTime'
  | 'date'
  | 'decisionDate'
  | 'effectiveTime'
  | 'estiblishTime'
  | 'fromTime'
  | 'issuingCertificateTime'
  | 'publishValidityPeriod'
  | 'rydate'
  | 'startDate'
  | 'time'
  | 'toTime'
  | 'winningDate'

/** Names what is no plain text, in whichever kind. */
export type OwnRecord = OwnRecordFields & { id: number } & Partial<
    Record<'area_id' | 'city_id' | 'province_id' | 'type_id', number> & Record<OwnDate, WrittenTime>
  >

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
