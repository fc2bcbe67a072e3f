import { addsUp } from '@/api/endpoint'
import type { Flag, Id, WrittenTime } from '@/api/types/values'
import { openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Comment, CommentPage, CommentQuery, NewComment } from './comments'
import type { Goods } from './goods'

export interface VideoItem {
  id: number
  type_name: string
  desc: string | null
  /** Its cover. */
  image: string
  url: string
  like_num: number
  is_like: boolean
  collect_num: number
  is_collect: boolean
  comment_num: number
  /** 0 is the mall's own; else that of the store `relation_id`. */
  type: number
  relation_id: number
  author: string
  author_image: string
  time: WrittenTime
}

export interface VideoGoods {
  count: number
  list: Goods[] | null
}

export const videos = {
  /** `order_type` 1 recommended, 2 the newest; `id` of the video to begin with. */
  videoList: openGet<{ order_type: number; id?: Id } & Paging, VideoItem[]>('video/feed'),
  videoInfo: openGet<{ id: Id }, { recommend: { id: number; desc: string } | null }>('video/recommendation'),
  videoProduct: openGet<{ id: Id }, VideoGoods>('video/goods'),
  /** Likes and collections: the second time takes the first one back. */
  markeVideo: post<{ type: 'like' | 'collect' | 'share'; id: Id }, Nothing>('video/mark'),
  getVideoComments: openGet<CommentQuery, CommentPage>('video/comments'),
  postVideoComment: addsUp(post<NewComment, Comment>('video/comment_add'), '评论'),
  postVideoCommentLike: post<{ id: Id; status: Flag }, Nothing>('video/comment_like'),
}
