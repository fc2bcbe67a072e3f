import type { Flag, Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { GoodsLabel, Price } from './goods'

/** Goods or videos, as collections name them. */
export type CollectedKind = 'product' | 'video'

export interface CollectedGoods {
  /** Of the collection's entry. */
  id: number
  product_id: number
  image: string
  activity_frame?: { image: string } | null
  store_name: string
  store_label?: GoodsLabel[]
  /** 0: taken off the shelf. */
  is_show: Flag
  price: Price
  price_type?: string
  vip_price?: Price
}

export interface CollectedVideo {
  id: number
  video_id: number
  image: string
  like_num: number
}

export interface VisitedGoods {
  id: number
  product_id: number
  image: string
  stock: number
  is_show: Flag
  product_price: Price
}

export const collections = {
  getCollectUserList: get<{ category: CollectedKind } & Paging, { count: number; list: (CollectedGoods | CollectedVideo)[] }>(
    'user/collection/list',
  ),
  /** `ids` of the collection's entries. */
  collectDel: post<{ ids: number[]; category: CollectedKind }, Nothing>('user/collection/delete'),
  /** `ids` of the goods; answers those of the new entries. */
  collectAdd: post<{ ids: number[]; category: CollectedKind }, { ids: number[] }>('user/collection/add'),

  getVisitList: get<Paging, { count: number; list: { time: WrittenTime; picList: VisitedGoods[] | null }[] }>('user/history/list'),
  visitDel: post<{ ids: Id[] }, Nothing>('user/history/delete'),
}
