import type { Flag, Id } from '@/api/types/values'
import type { Paging } from '../values'

/** What somebody says of a note or a video, or answers to it. */
export interface Comment {
  id: number
  /** Who wrote it; `type` says what they are. */
  uid: number
  type: number
  author: string
  author_image: string
  is_money_level?: Flag
  content: string
  is_show: Flag
  is_verify: number
  time_text: string
  isLike: boolean
  like_num: number
  /** How many answer it. */
  comment_num: number
  /** Whom it answers. */
  comment_author?: string
  comment_reply_uid?: number
}

/** `pid`: the replies to one comment. */
export type CommentQuery = { id: Id; pid?: Id } & Paging

export interface CommentPage {
  /** Comments and replies together; `list` holds either. */
  comment_num: number
  list: Comment[] | null
}

export interface NewComment {
  id: Id
  /** The comment that it answers, or 0. */
  pid?: Id
  content: string
}
