import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { BoughtGoods } from './cart'

export interface ServiceCard {
  id: number
  card_name: string
  image: string
  /** 1 usable, 2 expired. */
  status: number
  /** 1 for ever, 2 until `write_end`, 3 from `write_start` to `write_end`. */
  write_valid: number
  write_start: WrittenTime
  write_end: WrittenTime
  write_times: number
  write_surplus_times: number
  /** 4 is used by showing its code, 5 holds several benefits. */
  product_type: number
  /** 1 a picture of its own, `card_cover_image`. */
  card_cover: number
  card_cover_image: string
}

export interface ServiceCardDetail extends ServiceCard {
  verify_code: string
  write_day: string
  store_name: string
  store_image: string
  store_id: number
  /** Of the order that bought it. */
  oid: number
  /** What to buy for another one: `pid` first. */
  pid: number
  product_id: number
}

export interface CardBenefit {
  id: number
  /** Of the goods in the order, for a review. */
  unique: string
  product_id: number
  cart_info: { productInfo: BoughtGoods | null } | null
  write_times: number
  write_surplus_times: number
  /** Set: it is booked before use. */
  product_type: number
  reservation_type: number
  waiting_service: number
  is_reply: number
}

export const cards = {
  /** By the order's id. */
  cardOrderBenefits: get<{ id: Id }, CardBenefit[]>('card/benefits'),
  getCardList: get<Paging, ServiceCard[]>('card/list'),
  getCardDetail: get<{ id: Id }, ServiceCardDetail | null>('card/detail'),
  delCard: post<{ id: Id }, Nothing>('card/delete'),
}
