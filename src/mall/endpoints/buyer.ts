import type { MallUser } from '@/store/app'
import type { Flag } from '@/api/types/values'
import { get, openGet, openPost, post } from '../endpoint'
import type { Price } from './goods'
import type { OrderPreview } from './orders'

/** The buyer's own record. */
export interface BuyerRecord extends MallUser {
  /** The member's code, which stores scan. */
  bar_code: string
  now_money: Price
  integral: number
  couponCount: number
  /** 1: pays for the membership, and gets its prices. */
  is_money_level: Flag
  vip: Flag
  vip_name: string
  /** "9" for ten per cent off. */
  vip_discount: string
  level: number
  level_status: Flag
  exp: string
  next_exp: number
  member_func_status: Flag
  /** Unread messages. */
  service_num: number
  commissionCount: Price

  card_sum: number
  collectProductCount: number
  collectVideoCount: number
  visit_num: number
  brokerage_price: Price
  spread_user_count: number
  spread_order_count: number
  /** The same figures, as the home's card of the buyer names them. */
  coupon_num: number
  collectCount: number

  /** What the mall wants to know besides, and what the buyer has told. */
  register_extend_info: OrderPreview['custom_form']
  extend_info: OrderPreview['custom_form']
}

export interface BuyerLevel {
  grade: number
  name: string
  color: string
  /** From this experience on, and how much is missing to the next one. */
  exp_num: number
  lack_exp_num: number
}

export const buyer = {
  wechatAppAuth: openPost('login/wechat'),
  loginMobile: openPost('login/phone'),
  loginH5: openPost('login/password'),
  appleLogin: openPost('login/apple'),
  getCodeApi: openGet('login/sms_key'),
  registerVerify: openPost('login/sms_code'),
  getUserInfo: get<object, BuyerRecord>('user/record'),
  userEdit: post('user/record_save'),
  getlevelInfo: get<object, { level_info: { grade: number }; level_list: BuyerLevel[] }>('user/level'),
  getExperienceList: get('user/experience'),
  getMessages: get('user/message/list'),
  getMessage: get('user/message/detail'),
}
