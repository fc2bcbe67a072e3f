import type { Paged } from '../endpoint'
import type { Sum, UnixTime, WrittenTime } from './values'

/** Points for money. */
export interface PointsOffer {
  id: number
  integral: number
  /** Yuan. */
  price: Sum
}

export interface Recharge extends PointsOffer {
  payment_time: UnixTime
}

/** Cash that the member has won; money is in fen. */
export interface CashPrize {
  id: number
  amount: number
  job_benefit?: { benefit_name: string } | null
  created_at: WrittenTime
  /** "WAIT_USER_CONFIRM", "FAIL" and "unclaimed" are still to be collected. */
  state: string
}

export interface CashPrizes {
  data: CashPrize[]
  wait_money: number
  total_money: number
  wait_num: number
}

export interface InvitedQuery {
  page: number
  page_size: number
  /** "2027-01-31" */
  s_time: WrittenTime
  e_time: WrittenTime
}

export interface Invited {
  member_id: number
  member_avatar: string
  member_nickname: string
  member_addtime: UnixTime
  inviter_id: number
  /** The promoter whose records these are. */
  identity_inv_member_id: number
}

export interface InvitedList {
  list: Paged<Invited>
  /** Yuan. */
  member_identity_total_earned: Sum
}
