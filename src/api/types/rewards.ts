import type { TaskBenefit } from './tasks'
import type { Flag, Id } from './values'

/** Benefits that the member has not spent yet. */
export interface BenefitCounts {
  /** Publish again. */
  benefit_2: number
  /** Refresh. */
  benefit_3: number
  /** Precise recommendation. */
  benefit_4: number
  /** Urgent hiring. */
  benefit_5: number
  /** Mass message. */
  benefit_6: number
  /** Recruitment board. */
  benefit_7: number
  /** The member's own posts. */
  pos_count: number
}

export interface ShareDay {
  day: number
  shared: Flag
}

/** The activity of sharing on seven days. */
export interface ShareProgress {
  /** Today's number; none or 0 before the activity starts. */
  day?: number | null
  progress: ShareDay[] | null
}

export interface DrawQuery {
  /** C for job seekers, B for employers. */
  user_type: 'B' | 'C'
  /** The activity that grants the draw. */
  activity_id: Id
}

/** Amounts are in fen. */
export type Prize = { type: 'benefit'; data: TaskBenefit } | { type: 'money'; data: { create_id: number; amount: number } }
