import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { BoughtGoods } from './cart'
import type { Price } from './goods'
import type { BuyerOrderDetail } from './orders'

export interface Reservation {
  id: number
  /** Of the order that bought the service. */
  oid: number
  /** 0 waits for its day, 1 under way, 2 done, -1 cancelled. */
  status: number
  /** 3 at the buyer's, else at the store. */
  reservation_type: number
  /** Of the store. */
  name: string
  store_id: number
  cart_info: { productInfo: BoughtGoods | null; truePrice: Price; cart_num: number } | null
  /** The day, and the times of it. */
  reservation_time: WrittenTime
  reservation_start: string
  reservation_end: string
}

export interface ReservationDetail extends Reservation {
  storeInfo: BuyerOrderDetail['storeInfo']
  /** The store's clerk scans or types it. */
  verify_code: string
  /** Where to, of a service at the buyer's. */
  user_address?: string
  _add_time: WrittenTime
}

export interface ReservationTime {
  id: number
  start: string
  end: string
  /** How many still fit. */
  stock: number
}

export interface ReservationForm {
  oid: Id
  /** Of a card: what is booked of it. */
  benefit_id?: Id
  store_id: Id
  reservation_type: Id
  reservation_time_id: Id
  day: string
  addressId?: Id
}

export const reservations = {
  /** `status` "" brings all. */
  getReservationOrderList: get<{ status: Id; search?: string; oid?: Id } & Paging, Reservation[]>('reservation/list'),
  getReservationOrderDetail: get<{ id: Id }, ReservationDetail | null>('reservation/detail'),
  postReservationOrderCancel: post<{ id: Id }, Nothing>('reservation/cancel'),
  delReservationOrder: post<{ id: Id }, Nothing>('reservation/delete'),
  getReservationTimes: get<{ product_id: Id; store_id: Id; day: string }, ReservationTime[]>('reservation/times'),
  postReservationOrder: addsUp(post<ReservationForm, { id: number }>('reservation/create'), '预约', {
    of: 'oid',
    at: ({ oid }) => ['pages_d/goods/reservation_list/index', { orderId: oid }],
  }),
}
