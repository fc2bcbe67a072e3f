import type { Flag, WrittenTime } from './values'

export interface TaskQuery {
  status: 3
  /** 1 for job seekers, 2 for employers. */
  type: 1 | 2
  /** 1 newcomer tasks, 0 daily tasks. */
  is_new: Flag
}

export interface TaskBenefit {
  /** The kind of benefit. */
  id: number
  benefit_icon?: string
  benefit_name: string
  /** Hours are shown as days. */
  benefit_unit: string
  count: number
  /** How much of it was won, when that differs. */
  amount?: number
}

export interface Task {
  id: number
  activity_name: string
  img: string
  type: number
  is_new: Flag
  /** When it was last done; empty before. */
  share_time: WrittenTime
  share_count: number
  /** Above 0 once the benefit has been claimed. */
  log_id: number
  benefit: TaskBenefit[]
}

export interface ShareBenefits {
  /** 0 while today's share of the seven days is not done. */
  today_7d_is_completed: Flag
  tips: {
    /** Benefit 13 is a red envelope. */
    list: { benefit_id: number; balance: number; benefit_unit: string }[]
  }
}

/** What a share has just earned; both lists run side by side. */
export interface EarnedBenefits {
  benefits: TaskBenefit[]
  jobActivityUserBenefitLog: { amount: number }[]
}

/** A benefit of the member, with how it came and went. */
export interface BenefitAccount {
  benefit_info: { id: number; benefit_name: string; benefit_icon2: string; benefit_unit: string }
  /** What is left. */
  benefit_equity: number
  list: {
    created_at: WrittenTime
    remark: string
    /** 1 earned, any other spent. */
    operation_type: number
    amount: number
  }[]
}

export interface SignRecord {
  days: number
  /** Days until the extra points, and how many those are. */
  xday: number
  ewjf: number
  /** Members who take part. */
  nums: number
  is_sign: Flag
  con: string
}

export interface SignCalendar {
  /** Its title. */
  month: string
  list: { day: number; now: boolean; is_sign: Flag }[]
  /** Blank cells before the first day and after the last; weeks begin on Sunday. */
  startWeek: number
  endWeek: number
}

export interface Invitee {
  member_avatar: string
  member_mobile: string
  /** When the invitation was taken up. */
  ymd?: WrittenTime
}

export interface PromoterApplication {
  id: number
  /** 1 under review, 2 approved, 3 refused. */
  apply_state: number
  fail_reason: string
  name: string
  mobile: string
  group_num: number
  /** Addresses of pictures, joined by ",". */
  group_images: string
}

export interface RateRow {
  key: string
  /** Percentages. */
  platform_jlr_rate?: number
  platform_pic_rate?: number
}
