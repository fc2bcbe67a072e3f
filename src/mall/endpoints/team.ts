import type { Id, WrittenTime } from '@/api/types/values'
import { get } from '../endpoint'
import type { Paging } from '../values'
import type { Price } from './goods'

/** Whom a buyer has brought to the mall. */
export interface TeamMember {
  uid: number
  avatar: string
  nickname: string
  add_time: WrittenTime
}

export interface TeamSummary {
  brokerage_price: Price
  number: number
  order_num: number
}

export interface RankedPromoter {
  spread_uid: number
  avatar: string
  nickname: string
  count: number
}

export interface RankedCommission {
  uid: number
  avatar: string
  nickname: string
  brokerage_price: Price
}

export const team = {
  agentInfo: get<object, TeamSummary | null>('user/team/summary'),
  /** 0 whom the buyer has brought, 1 whom those have brought. */
  agentUserList: get<{ type?: Id } & Paging, { count: number; list: TeamMember[] }>('user/team/list'),
  getTeamOrders: get<Paging, { order_id: string; avatar: string; nickname: string; add_time: WrittenTime; brokerage: Price }[]>(
    'user/team/orders',
  ),
  getRankList: get<{ type: Id } & Paging, { uid: number; list: RankedPromoter[] }>('user/ranking/promoters'),
  /** With the viewer's own line. */
  getBrokerageRank: get<
    { type: Id } & Paging,
    { rank: RankedCommission[]; avatar: string; nickname: string; brokerage_price: Price; position: number }
  >('user/ranking/commissions'),
}
