import { addsUp } from '@/api/endpoint'
import type { Id, UnixTime, WrittenTime } from '@/api/types/values'
import { get, openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Goods, GoodsDetail, Price } from './goods'

/** The kinds of activities: 1 seckill, 2 bargain, 3 group buy, 4 points, 6 presale. */
export type ActivityKind = 1 | 2 | 3 | 4 | 6

/** Goods in an activity, as lists have them. */
export interface ActivityGoods extends Goods {
  /** The end, in Unix seconds. */
  stop_time?: UnixTime
  /** How many a group buy takes. */
  people?: number
}

/** A group that still lacks buyers. */
export interface OpenGroup {
  pink_id: number
  avatar: string
  nickname: string
  missing: number
  stop_time: UnixTime
}

export interface ActivityDetail extends GoodsDetail {
  quota?: number
  /** The most that one buyer gets. */
  num?: number
  start_time?: UnixTime
  stop_time?: UnixTime
  people?: number
  pinkList?: OpenGroup[]
}

export interface GroupBuy {
  /** Of the activity. */
  id: number
  people: number
  missing: number
  stop_time: UnixTime
  /** 2: complete. */
  pinkStatus: number
  /** The viewer is one of them. */
  is_joined?: boolean
  members: { avatar: string; nickname: string }[]
}

export interface PointsGoods {
  id: number
  image: string
  brand_name?: string
  title: string
  sales: number
  integral: number
  price: Price
}

export interface PointsMall {
  integral?: number
  signInStatus?: boolean
  goodList: PointsGoods[]
  navList: { value: string }[]
}

export interface Bargain {
  title: string
  small_image?: string
  image: string
  price: Price
  description: string
  rule: string
  attr: { product_stock: number; quota: number } | null
  stop_time: UnixTime
  product_id: number
  num: number
  unit_name: string
  is_bargain?: boolean
}

export interface BargainDetail {
  payCount: number
  bargain: Bargain | null
  userInfo?: { uid: number }
  bargainSumCount: number
  /** How often the viewer has taken part. */
  userBargainStatus: number
}

export interface BargainProgress {
  alreadyPrice: Price
  /** Still to cut. */
  price: Price
  pricePercent: number
  count: number
  /** The viewer may still help. */
  userBargainStatus: boolean
  /** 3: it can't be paid any more. */
  status: number
}

export interface BargainStarter {
  avatar: string
  nickname: string
}

export interface BargainHelper extends BargainStarter {
  add_time: WrittenTime
  /** What they have cut off. */
  price: Price
}

export interface BargainPoster {
  /** The picture of a code that leads to the bargain. */
  url?: string
  image: string
  title: string
  label: string
  msg: string
  price: Price
}

interface OfBargain {
  bargainId: Id
  bargainUserUid: Id
}

/** "subscribe": nothing was done, the buyer has to follow the shop at `url` first. */
interface Subscribed {
  code?: string
  url?: string
}

export interface LotteryBoard {
  /** Eight; none: there is no draw. */
  prize: { image: string; name: string; type: number }[] | null
  lottery_num: number
  /** The end, in Unix seconds. */
  datatime: UnixTime
}

/** 1 after a payment, 2 after a review. */
interface OfLottery {
  type: Id
  order_id?: string
}

export interface SignInWeek {
  sign_give_point: number
  nextContinuousSignRewardList?: { days: number; point: number } | null
  signList: { is_sign: boolean; type: number }[] | null
}

export const activities = {
  /** Of a seckill without `time_id` the slot that is running. */
  getActivityList: openGet<{ type: Id; time_id?: Id } & Paging, ActivityGoods[]>('activity/goods/list'),
  getActivityDetail: openGet<{ type: Id; id: Id; time_id?: Id }, ActivityDetail | null>('activity/goods/detail'),
  getGroupBuy: openGet<{ pink_id: Id }, GroupBuy | null>('activity/group/detail'),

  getPointsMall: openGet<object, PointsMall | null>('activity/points/home'),
  /** `value` of an entry of `navList`; the first one's brings all. */
  getPointsGoods: openGet<{ value?: string } & Paging, PointsGoods[]>('activity/points/goods'),
  getSignIn: openGet<object, SignInWeek | null>('activity/sign_in/week'),
  postSignIn: post<object, Nothing>('activity/sign_in/today'),

  getBargainDetail: openGet<{ id: Id }, BargainDetail | null>('activity/bargain/detail'),
  postBargainHelpCount: get<OfBargain, BargainProgress | null>('activity/bargain/progress'),
  postBargainHelpList: get<OfBargain & { offset: number; limit: number }, BargainHelper[]>('activity/bargain/helpers'),
  postBargainStartUser: get<OfBargain, BargainStarter | null>('activity/bargain/starter'),
  postBargainStart: addsUp(post<{ id: Id }, Subscribed | null>('activity/bargain/start'), '砍价'),
  postBargainHelp: addsUp(post<OfBargain, Subscribed | null>('activity/bargain/cut'), '砍价', { of: 'bargainUserUid' }),
  /** What the viewer has just cut. */
  postBargainHelpPrice: get<OfBargain, { price: Price } | null>('activity/bargain/last_cut'),
  postBargainShare: post<{ id: Id }, Nothing>('activity/bargain/shared'),
  getBargainPosterData: get<{ id: Id }, BargainPoster | null>('activity/bargain/poster'),

  getLottery: get<OfLottery, LotteryBoard | null>('activity/lottery/board'),
  postLotteryDraw: addsUp(
    post<OfLottery, { winingIndex: number; totalCount: number; id: number } | null>('activity/lottery/draw'),
    '抽奖',
    { of: 'type' },
  ),
  postLotteryClaim: post<{ id: Id; address_id: Id }, Nothing>('activity/lottery/claim'),
}
