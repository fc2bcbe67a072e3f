import { addsUp } from '@/api/endpoint'
import { get, post, type Nothing } from '../endpoint'
import type { Price } from './goods'
import type { PaymentStart } from './orders'

export interface RechargeOffers {
  user_now_money: Price
  broken_commission: Price
  /** What can be moved to the balance. */
  commissionCount: Price
  recharge_quota: { id: number; price: Price }[] | null
  recharge_attention: string[] | null
  user_extract_balance_status: number
}

/** `type` 0 is a recharge, of a package or of a typed sum; 1 moves commission. */
export interface RechargeForm {
  price: Price
  rechar_id?: number
  type: 0 | 1
}

export interface OfflineMethods {
  /** Open: the text "1"; the next two: the number 1. */
  ali_pay_status: string
  pay_weixin_open: number
  yue_pay_status: number
  /** 0 or nothing: closed. */
  offline_pay_status: number
  site_name: string
  now_money: Price
}

export const money = {
  getRechargeApi: get<object, RechargeOffers | null>('user/balance/offers'),
  /** Makes an order, which is still to be paid. */
  rechargeAPi: post<RechargeForm, { order_id?: string } | null>('user/balance/recharge'),
  moveCommission: addsUp(post<RechargeForm, Nothing>('user/balance/recharge'), '佣金转入', { sum: 'price' }),

  orderOfflinePayType: get<object, OfflineMethods | null>('offline_pay/methods'),
  /** What the buyer pays for a sum, with what the mall takes off. */
  offlineCheckPrice: get<{ pay_price: Price }, { pay_price: Price } | null>('offline_pay/price'),
  /** From the balance the money is gone at once. */
  offlineCreate: post<{ type: 3; pay_type: string; from: string; price: Price; money: Price }, PaymentStart>('offline_pay/create'),
}
