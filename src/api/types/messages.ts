import type { Id, PageQuery, UnixTime, WrittenTime } from './values'

export interface NoticeQuery extends PageQuery {
  /** 1 system messages, 2 income notices. */
  member_msg_type: 1 | 2
}

export interface Notice {
  member_msg_id: number
  member_msg_title: string
  member_msg_body: string
  member_msg_create_time: UnixTime
  /** The same as text. */
  member_msg_create_time_str: WrittenTime
  member_msg_is_read: number
  /** Route, with its query, that the notice opens. */
  member_msg_url: string
}

export interface UnreadTotals {
  /** System messages. */
  pt_total?: number
  /** Income notices. */
  sy_total?: number
}

export interface ChatIdentity {
  UserID: string
  sig: string
}

export interface ChatGroup {
  GroupId: string
  Name: string
  FaceUrl: string
  CreateTime: WrittenTime
}

export interface ChatGroupForm {
  Name: string
  /** The member's own chat identity. */
  Owner_Account: string
  FaceUrl: string
  Notification: string
}

export interface QuickPhrase {
  id: number
  content: string
}

/** What a chat between two members is about. */
export interface ChatRelation {
  /** 1 a post, 2 a resume, anything else: nothing known. */
  type: number
  /** Empty once the post is gone. */
  position_id: Id
  type_id: Id
}

/** Opens the customer-service web chat. */
export interface ServiceChat {
  accessId: string
  partment: string
  num: string
}

export interface NewsRow {
  id: number
  title: string
  banner: string
  /** As it is shown. */
  create_time: WrittenTime
  tag: string
  tag_url: string
}

export interface NewsArticle {
  id: number
  title: string
  /** As it is shown. */
  create_time: WrittenTime
  read_num: number
  /** HTML. */
  content: string
}
