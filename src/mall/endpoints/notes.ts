import { addsUp } from '@/api/endpoint'
import type { Flag, Id } from '@/api/types/values'
import { readStored } from '@/storage/storage'
import { get, openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Comment, CommentPage, CommentQuery, NewComment } from './comments'
import type { Goods } from './goods'

/** What a member has published: pictures or a video with a text. */
export interface Note {
  id: number
  /** 1 pictures, 2 a video. */
  content_type: number
  image: string
  slider_image: string[] | null
  video_url?: string
  title: string
  content: string
  topic: { id: number; name: string }[] | null
  /** 0 waits for its review, -1 was rejected, -2 taken down; else everybody sees it. */
  is_verify: number
  author: string
  author_image: string
  /** Of the author, whose kind is `type`: 2 a buyer. */
  relation_id: number
  type: number
  is_follow: boolean
  is_like: boolean
  like_num: number
  comment_num: number
  share_num: number
  time_text: string
}

export interface NoteDetail extends Note {
  product: Pick<Goods, 'id' | 'image' | 'store_name' | 'price'>[] | null
  /** Why it was rejected or taken down. */
  refusal?: string
}

export interface NoteAuthor {
  relation_id: number
  type: number
  author: string
  author_image: string
  community_num: number
  fans_num: number
  is_follow: boolean
  is_fans: boolean
  is_new?: boolean
}

export interface AuthorDetail {
  userInfo: {
    author: string
    author_image: string
    vip_status: Flag
    level_name: string
    relation_id: number
    is_self: boolean
    is_follow: boolean
    desc: string
  }
  is_view: Flag
  /** Friends, followed, fans. */
  infoList: { count: number; name: string }[]
}

export interface NoteForm {
  /** 0 for a new one. */
  id: Id
  content_type: number
  slider_image: string[]
  video_url?: string
  image: string
  title: string
  content: string
  topic_id: number[]
  product_id: number[]
}

export interface NoteMessage {
  id: number
  content_type: number
  link_id: number
  community_is_del: Flag
  relation_id: number
  type: number
  author: string
  author_image: string
  content: string
  image: string
  time_text: string
}

export interface NoteSettings {
  community_status: Flag
  community_comment_status: Flag
  community_comment_add: Flag
  community_integral_num: number
  community_exp_num: number
}

export interface NoteQuery {
  /** "follow", "discover", "video", or of the author `id` "works" and "likes". */
  type: string
  topic_id?: Id
  keyword?: string
  /** With "video" the note to begin with. */
  id?: Id
  is_store?: Id
}

interface Mark {
  id: Id
  status: Flag
}

const ownNotes = () => ({ id: readStored('UID'), is_store: 2 })

export const notes = {
  communityConfigApi: openGet<object, NoteSettings | null>('note/settings'),
  communityTopicApi: openGet<object, { id: number; name: string; is_recommend: Flag }[]>('note/topics'),
  communityListApi: openGet<NoteQuery & Paging, Note[]>('note/list'),
  communityInfoApi: openGet<{ id: Id }, NoteDetail | null>('note/detail'),
  communitySaveApi: addsUp(post<NoteForm, { id: number }>('note/save'), '发布', {
    at: () => ['pages_d/discover/discoverUser/index', ownNotes()],
    found: {
      in: 'communityListApi',
      query: () => ({ ...ownNotes(), type: 'works', page: 1, limit: 10 }),
    },
  }),
  communityDelApi: post<{ id: Id }, Nothing>('note/delete'),
  communityShareApi: post<{ id: Id }, Nothing>('note/share'),
  communityLikeApi: post<Mark & { is_store?: Id }, Nothing>('note/like'),
  /** 1 likes, 2 comments, 3 follows; in `isViewed` 0 tells of something new. */
  communityMessageApi: get<{ type: Id } & Paging, { list: NoteMessage[]; isViewed: Record<'comment' | 'follow' | 'like', Flag> }>(
    'note/messages',
  ),
  communityCommentApi: openGet<CommentQuery, CommentPage>('note/comments'),
  communityCommentSaveApi: addsUp(post<NewComment, Comment>('note/comment_add'), '评论'),
  communityCommentLikeApi: post<Mark, Nothing>('note/comment_like'),
  communityCommentDelApi: post<{ id: Id }, Nothing>('note/comment_delete'),
  /** Goods to put on a note: "pay" bought, "collect" collected, "visit" looked at. */
  getCommunityProducts: get<{ type: string; keyword?: string } & Paging, Pick<Goods, 'id' | 'image' | 'store_name' | 'price'>[]>(
    'note/goods',
  ),

  communityUserApi: openGet<{ id: Id; is_store?: Id }, AuthorDetail | null>('author/detail'),
  /** 0 friends, 1 followed, 2 fans; without `id` one's own. */
  communityUserListApi: get<{ type: Id; id?: Id; is_store?: Id } & Paging, NoteAuthor[]>('author/list'),
  communityRecommendApi: openGet<object, (NoteAuthor & { community: Pick<Note, 'id' | 'content_type' | 'image'>[] })[]>(
    'author/recommended',
  ),
  communityFollowApi: post<Mark & { is_store?: Id }, Nothing>('author/follow'),
  communityDescApi: post<{ desc: string }, Nothing>('author/introduction'),
}
