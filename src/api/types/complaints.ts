import type { Id, UnixTime } from './values'

export interface ComplaintReason {
  name: string
  child: { id: number; name: string }[]
}

export interface ComplaintForm {
  source_id: Id
  /** 1 a post, 2 a resume, 0 neither. */
  source_type: 0 | 1 | 2
  source_name: string
  complaint_id: Id
  description: string
  /** Addresses of pictures, joined by ",". */
  img: string
}

export interface Complaint extends Omit<ComplaintForm, 'img'> {
  id: number
  /** The reason. */
  name: string
  img: string[]
  create_time: UnixTime
  /** How, when and with which remark it was handled. */
  method: string
  method_time: UnixTime
  remark: string
}

/** What a complaint has so far, on its way from page to page. */
export type ComplaintDraft = Pick<
  Complaint,
  'id' | 'name' | 'complaint_id' | 'source_id' | 'source_type' | 'source_name' | 'description' | 'img'
>

/** Why the member is on the blacklist, and what they say about it. */
export interface Blacklisting {
  appeal_content: string
  complaint_name: string
  reason: string
  /** An appeal is under way. */
  is_appealed: boolean
}
