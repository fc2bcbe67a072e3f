import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { BoughtGoods } from './cart'
import type { Goods, Price } from './goods'

export interface ReviewCounts {
  sum_count: number
  good_count: number
  in_count: number
  poor_count: number
  /** Per cent of good ones. */
  reply_chance: number | string
}

export interface Review {
  id: number
  avatar: string
  nickname: string
  is_money_level: number
  level_name: string
  add_time: WrittenTime
  star: number
  suk: string
  reply_score?: number
  comment: string
  pics: string[]
  views_num: number
  is_praise: boolean
  praise: number
  replyComment: { sum: number } | null
}

export interface ReviewDetail {
  product: Pick<Goods, 'id' | 'image' | 'store_name' | 'is_presale_product'>
  reply: Pick<Review, 'avatar' | 'nickname' | 'add_time' | 'suk' | 'comment' | 'pics' | 'views_num' | 'praise'> & {
    comment_sum: number
  }
  user: { is_money_level: number; level_name: string }
  star: number
  is_praise: boolean
}

export interface ReviewReply {
  id: number
  uid: number
  user: { avatar: string; nickname?: string; is_money_level: number; level_name: string }
  create_time: WrittenTime
  content: string
  is_praise: boolean
  praise: number
}

export interface ReviewForm {
  /** Of the goods in the order, and of the order. */
  unique: string
  uni: Id
  comment: string
  /** Addresses of pictures. */
  pics: string[]
  reply_score?: number
  product_score: number
  service_score: number
  delivery_score: number
}

export const reviews = {
  getReplyConfig: openGet<{ id: Id }, ReviewCounts | null>('review/counts'),
  /** `type` 0 all, 1 good, 2 middling, 3 poor. */
  getReplyList: openGet<{ id: Id; type?: Id } & Paging, Review[]>('review/list'),
  getReplyInfo: openGet<{ id: Id }, ReviewDetail | null>('review/detail'),
  getReplyComment: openGet<{ id: Id } & Paging, ReviewReply[]>('review/replies'),
  replyComment: addsUp(post<{ id: Id; content: string }, Nothing>('review/reply_add'), '回复'),
  getReplyPraise: post<{ id: Id }, Nothing>('review/like'),
  getUnReplyPraise: post<{ id: Id }, Nothing>('review/unlike'),
  postReplyPraise: post<{ id: Id }, Nothing>('review/reply_like'),
  postUnReplyPraise: post<{ id: Id }, Nothing>('review/reply_unlike'),

  getReplyProduct: get<
    { unique: string; uni: Id },
    { productInfo: { image: string; store_name: string; price: Price; attrInfo?: BoughtGoods['attrInfo'] }; reply?: object | null } | null
  >('order/review/goods'),
  /** `lottery`: a draw follows. */
  postReply: addsUp(post<ReviewForm, { order_id: string; lottery: boolean }>('order/review/submit'), '评价', {
    of: 'unique',
    at: ({ uni }) => ['pages_d/goods/order_details/index', { order_id: uni }],
  }),
}
