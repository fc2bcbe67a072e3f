import type { Flag, Id, WrittenTime } from '@/api/types/values'
import { openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Goods } from './goods'

export interface Article {
  id: number
  title: string
  /** The first picture is shown in lists. */
  image_input: string[]
  add_time: WrittenTime
  visit: number
  likes: number
}

export interface ArticleDetail extends Pick<Article, 'title' | 'add_time' | 'visit' | 'likes'> {
  catename: string
  is_like: boolean
  /** With mark-up. */
  content: string
  /** Goods that it is about. */
  store_info?: Pick<Goods, 'id' | 'image' | 'store_name' | 'price'> | null
}

export const articles = {
  getArticleCategory: openGet<object, { id: number; title: string }[]>('article/category'),
  getArticleBanner: openGet<object, Article[]>('article/banner'),
  getArticleList: openGet<{ cid?: Id } & Paging, Article[]>('article/list'),
  getArticleDetail: openGet<{ id: Id }, ArticleDetail | null>('article/detail'),
  articleLike: post<{ id: Id; status: Flag }, Nothing>('article/like'),
}
