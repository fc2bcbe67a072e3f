import { addsUp } from '@/api/endpoint'
import type { Flag, Id } from '@/api/types/values'
import { get, post } from '../endpoint'
import type { BoughtGoods } from './cart'
import type { Price } from './goods'
import type { OrderGoods } from './orders'

/** Something that the code of a buyer, an order or a reservation stands for. */
export interface WriteOffEntry {
  id: number
  order_id: string
  /** 2: written off already. */
  status: number
  /** 11: a card. */
  type: number
  total_num: number
  pay_price: Price
  cartInfo: OrderGoods[] | null
}

export interface VerifyResult {
  /** As whom to go on. */
  auth: number
  /** "order", "reservation", "user" (all that a buyer has to fetch), or another. */
  verify_code_type: string
  /** Of an order: 4 a card, 5 a card of benefits, 6 a service. */
  product_type?: number
  data: WriteOffEntry[] | null
}

/** Goods that were bought for fetching, or a service or a benefit with its uses. */
export interface WriteOffGoods {
  cart_id: number
  cart_num: number
  /** Pieces, or uses, that are left. */
  surplus_num: number
  write_times: number
  write_surplus_times: number
  writeoffed_num: number
  /** Reservations that wait for their day. */
  unservice_num: number
  is_writeoff: Flag
  /** 0: the goods are no longer sold in this spec. */
  attrStatus: Flag
  cart_info: { productInfo: (BoughtGoods & { price?: Price }) | null } | null
}

export interface WriteOffOrder {
  id: number
  order_id: string
  product_type: number
  total_num: number
  writeoff_count: Id
  cart_info: WriteOffGoods[] | null
}

/** `auth` is who works there: 1 the mall's administrator, 2 a driver, 4 the staff of a store. */
export const writeOff = {
  /** Only looks it up. */
  orderVerific: get<{ code: string; auth: Id }, VerifyResult | null>('write_off/find'),
  orderCartInfo: get<{ oid: Id; auth: Id }, WriteOffOrder | null>('write_off/goods'),
  orderWriteOff: addsUp(
    post<{ oid: Id; auth: Id; cart_ids: { cart_id: number; cart_num: number }[] }, { isAll: Flag }>('write_off/submit'),
    '核销',
    { of: 'oid' },
  ),
}
