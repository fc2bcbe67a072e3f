import type { Flag, Id, WrittenTime } from './values'

/** The number that is dialled in place of the other member's. */
export interface PrivacyNumber {
  middleNumber: string
}

export interface CallRecord {
  id: number
  member_avatar: string
  /** Of the other side: 1 man, 2 woman. */
  member_sex: number
  caller_name: string
  called_name: string
  caller_tel: string
  called_tel: string
  caller_member_id: number
  called_member_id: number
  caller_identity: number
  called_identity: number
  /** The other side as the card shows it: 1 worker, 0 employer. */
  shefen: Flag
  /** The other side for a new call: 2 employer, else worker. */
  shenfen: number
  /** 0 when the call was not about a post. */
  job_id: number
  member_resume_id: number
  type_name_list: { type_name: string }[]
  /** Day of the call, in words. */
  riqi: WrittenTime
  /** Seconds; 0 when nobody answered. */
  duration: number
  /** 18888888888 marks a call without a privacy number. */
  displayNumber: string
}

/** A new call to the other side of a `CallRecord`. */
export interface Redial {
  a_phone: string
  called_member_id?: Id
  called_name?: string
  called_tel?: string
  caller_identity?: Id
  called_identity?: Id
  job_id?: Id
  member_resume_id?: Id
}

export interface CallListQuery {
  page: number
  /** 2 calls to the member, 1 calls by the member. */
  type: Id
}
