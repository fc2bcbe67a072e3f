import type { Prize, ShareDay, ShareProgress } from '@/api/types/rewards'
import type { TaskBenefit } from '@/api/types/tasks'

/** What the popup shows: where to share, what was won, the wheel, and where to earn more. */
export type Screen = 'share' | 'promoter' | 'won' | 'wheel' | 'cash' | 'more'

/** Activities that the popup draws for. */
export const SEEKERS_WEEK = 11
export const EMPLOYERS_WEEK = 12
export const REGISTRATION = 32
export const WHOLE_WEEK = 40

export interface Earning {
  /** Nothing while the popup is closed. */
  screen?: Screen
  activity: number
  /** Of the week; 0 while unknown. */
  day: number
  benefits: TaskBenefit[]
  /** Yuan. */
  cash: number
  /** All seven days are done: one more draw. */
  hasBonus: boolean
}

export const nothingEarned: Earning = { activity: 0, day: 0, benefits: [], cash: 0, hasBonus: false }

export type Step = { open: Screen; activity?: number; benefits?: TaskBenefit[] } | { prize: Prize } | { close: true }

export function earn(state: Earning, step: Step): Earning {
  if ('close' in step) return { ...state, screen: undefined }
  if ('open' in step) {
    const { open: screen, activity = 0, benefits = [] } = step
    return { ...state, screen, activity, benefits, hasBonus: false }
  }
  const { prize } = step
  return prize.type === 'money'
    ? { ...state, screen: 'cash', cash: prize.data.amount / 100 }
    : { ...state, screen: 'won', benefits: [prize.data], hasBonus: false }
}

/** Where the popup leads once it was closed: to today's share, or to the task centre. */
export function nextAfter({ screen, activity, day }: Earning, inTasks: boolean): 'share' | 'more' | undefined {
  if (inTasks) return
  if (activity === REGISTRATION && (screen === 'wheel' || screen === 'cash')) return 'share'
  if (day <= 1 && (screen === 'won' || screen === 'wheel' || screen === 'cash')) return 'more'
}

const wheelDays = [1, 3, 6]
const benefitDays = [2, 4, 5]

/** What a day's share is rewarded with; nothing after the seventh. */
export function rewardOf(day: number, week: number): { open: Screen; activity: number } | undefined {
  if (wheelDays.includes(day)) return { open: 'wheel', activity: week }
  if (benefitDays.includes(day)) return { open: 'won', activity: 0 }
  if (day === 7) return { open: 'won', activity: WHOLE_WEEK }
}

/** Whether today's share is still to come, as it is before the week has begun. */
export const isShareOpen = ({ day, progress }: ShareProgress) =>
  !day || (progress ?? []).some((each) => each.day === day && each.shared !== 1)

/** Days shared in a row until yesterday. */
export function streak(progress: ShareDay[], day: number) {
  const before = progress.slice(0, Math.max(day - 1, 0)).reverse()
  const gap = before.findIndex(({ shared }) => shared !== 1)
  return gap < 0 ? before.length : gap
}

/** The amounts won, put on the benefits that they belong to. */
export const withAmounts = (benefits: TaskBenefit[] = [], log: { amount: number }[] = []) =>
  benefits.map((benefit, place) => ({ ...benefit, amount: log[place]?.amount }))
