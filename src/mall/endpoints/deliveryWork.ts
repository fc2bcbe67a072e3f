import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { BoughtGoods } from './cart'
import type { Price } from './goods'

export interface Driver {
  id: number
  avatar: string
  nickname: string
  phone: string
  /** Stores that the driver works for. */
  store_info: { id: number; name: string }[] | null
}

export type DeliveryPeriod = 'today' | 'yesterday' | 'month'

interface PeriodQuery {
  /** 0: all stores. */
  store_id: number
  data: DeliveryPeriod
}

export interface DeliveryFigures {
  unsend: number
  send: number
  send_price: Price
}

export interface DeliveryDay {
  time: WrittenTime
  count: number
  price: Price
}

export interface DeliveryOrder {
  order_id: string
  /** 1: on its way. */
  status: number
  cart_id: Id[]
  _info: { cart_info: { productInfo: BoughtGoods | null; cart_num?: number } | null }[] | null
  pay_price: Price
  total_num: number
  user_address: string
}

export interface DeliveryProof {
  order_id: string
  /** The driver's. */
  delivery_id: string
  delivery_voucher: string
  delivery_voucher_img: string[]
}

export const deliveryWork = {
  deliveryInfo: get<object, Driver | null>('delivery/clerk'),
  deliveryStatistics: get<PeriodQuery, DeliveryFigures | null>('delivery/figures'),
  deliveryList: get<PeriodQuery & Paging, DeliveryDay[]>('delivery/days'),
  /** `type` 1 what is on its way, 2 what has been delivered; `data` counts both. */
  deliveryOrderList: get<{ type: Id } & Paging, { data: { unsend: number; send: number } | null; list: DeliveryOrder[] | null }>(
    'delivery/orders',
  ),
  confirmDelivery: addsUp(post<DeliveryProof, Nothing>('delivery/arrived'), '送达确认', {
    of: 'order_id',
    at: 'pages_d/admin/distribution/index',
  }),
}
