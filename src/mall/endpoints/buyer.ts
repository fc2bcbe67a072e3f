import type { Flag, Id, UnixTime, WrittenTime } from '@/api/types/values'
import type { SocialProfile } from '@/platform/socialLogin'
import type { MallUser } from '@/store/mallLogin'
import { get, openGet, openPost, post } from '../endpoint'
import type { Paging } from '../values'
import type { Price } from './goods'
import type { ExtraField } from './orders'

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
  register_extend_info: ExtraField[] | null
  extend_info: ExtraField[] | null
}

export interface BuyerLevel {
  grade: number
  name: string
  color: string
  /** From this experience on, and how much is missing to the next one. */
  exp_num: number
  lack_exp_num: number
}

export interface MallLogin {
  token: string
  /** The second in which it ends. */
  expires_time: UnixTime
}

/** `isbind`: the account belongs to nobody yet, and wants a phone number. */
export type SocialEntry = { isbind: true } | (MallLogin & { isbind?: false; userInfo: MallUser })

export interface SmsCodeForm {
  phone: string
  /** What the code is for. */
  type: string
  /** From `getCodeApi`. */
  key: string
  captchaType: 'clickWord'
  captchaVerification: string
}

export interface WordPicture {
  token: string
  /** Address of a picture of 330 × 155, with words strewn over it. */
  picture: string
  /** In the order in which they are to be tapped. */
  words: string[]
}

export interface BuyerMessage {
  id: number
  title: string
  content: string
  add_time: WrittenTime
  is_read: number
}

export const buyer = {
  wechatAppAuth: openPost<{ userInfo: SocialProfile; phone: string; code: string }, SocialEntry>('login/wechat'),
  loginMobile: openPost<{ phone: string; captcha: string; spread_spid?: string }, MallLogin>('login/phone'),
  loginH5: openPost<{ account: string; password: string; spread_spid?: string }, MallLogin>('login/password'),
  appleLogin: openPost<{ openId: string; email: string; phone: string; captcha: string }, SocialEntry>('login/apple'),
  getWordPicture: openGet<object, WordPicture>('login/words'),
  /** Takes the places that were tapped, in points of the picture. */
  checkWords: openPost<{ token: string; points: { x: number; y: number }[] }, { captchaVerification: string }>('login/words_check'),
  getCodeApi: openGet<object, { key: string }>('login/sms_key'),
  registerVerify: openPost<SmsCodeForm, null>('login/sms_code'),
  getUserInfo: get<object, BuyerRecord>('user/record'),
  userEdit: post<{ nickname: string; avatar: string; extend_info: ExtraField[] }, null>('user/record_save'),
  getlevelInfo: get<object, { level_info: { grade: number }; level_list: BuyerLevel[] }>('user/level'),
  /** `pm` set: gained, else lost. */
  getExperienceList: get<
    Paging,
    { time: WrittenTime; list: { id: number; title: string; add_time: WrittenTime; pm: number; number: number }[] }[]
  >('user/experience'),
  getMessages: get<Paging, BuyerMessage[]>('user/message/list'),
  /** Counts as read from then on. */
  getMessage: get<{ id: Id }, Omit<BuyerMessage, 'id' | 'is_read'> | null>('user/message/detail'),
}
