import type { JobRow } from './jobs'
import type { Id, Point, WrittenTime } from './values'

/** 1 a resume, 2 a post. */
export type MarkType = 1 | 2

export interface MarkListQuery extends Point {
  page: number
}

/** A post in the marked lists, grouped by the days in `create_at`. */
export interface MarkedJobRow extends Pick<
  JobRow,
  | 'id'
  | 'type_id'
  | 'position_type'
  | 'city_value'
  | 'city_text'
  | 'type_name'
  | 'create_time'
  | 'mobile'
  | 'is_self'
  | 'expire_time'
  | 'is_see'
> {
  /** Kilometres from the user; none without their place. */
  distance?: number
  /** Set when the poster's name is verified. */
  personal_id: string
  /** Why the post was marked as unsuitable. */
  notes: string
  create_at: WrittenTime
}

/** A resume is named by its `member_resume_id`, a post by the `type_id` of its row. */
export interface Favorite {
  fid: Id
  type: MarkType
}

export interface Unsuitable {
  mark_id: Id
  type: MarkType
  notes?: string
}

export interface MarkCounts {
  call_count: number
  favorites_count: number
  mark_count: number
  view_count: number
}
