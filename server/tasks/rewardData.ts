import type { BenefitAccount, Task, TaskBenefit } from '../../src/api/types/tasks'
import { clockText, day, dayNumber, dayOf, hour, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { stateOf } from '../core/rows'
import type { Member } from '../members/memberData'

type Progress = Pick<Task, 'share_count' | 'share_time' | 'log_id'>
type Entry = BenefitAccount['list'][number]

interface Rewards {
  tasks: Record<number, Progress>
  /** Number of the day on which the week began. */
  since: number
  /** Days of the week on which the member has shared. */
  shared: number[]
  draws: number
  drawn: number
  /** What came and went of each benefit, newest first. */
  entries: Record<number, Entry[]>
  /** A benefit that the member has won and not been told of. */
  unread?: number
}

declare module '../core/db' {
  interface Db {
    /** Of the members who have looked at them. */
    rewards: Map<number, Rewards>
  }
}

seed('rewards', new Map())

const WEEK = 7

/** Which day of the member's week it is; after the seventh a new one begins. */
export function weekdayOf(rewards: Rewards) {
  const passed = dayNumber(unixNow()) - rewards.since
  if (passed < WEEK) return passed + 1
  Object.assign(rewards, { since: rewards.since + passed - (passed % WEEK), shared: [] })
  return (passed % WEEK) + 1
}

interface Kind {
  name: string
  unit: string
  icon: string
  /** 1 for employers, 2 for job seekers. */
  type: 1 | 2
}

export const kinds: Record<number, Kind> = {
  1: { name: '免费查看简历卡', unit: '张', icon: 'phone', type: 1 },
  3: { name: '职位置顶卡', unit: '张', icon: 'up', type: 1 },
  5: { name: '职位加急卡', unit: '张', icon: 'lightning', type: 1 },
  6: { name: '群发卡', unit: '次', icon: 'megaphone', type: 1 },
  8: { name: '简历置顶卡', unit: '张', icon: 'up', type: 2 },
  9: { name: '精准推荐', unit: '天', icon: 'star', type: 2 },
  10: { name: '急活优先通知', unit: '天', icon: 'lightning', type: 2 },
  12: { name: '免费电话卡', unit: '张', icon: 'phone', type: 2 },
}

export function benefit(id: number, count: number): TaskBenefit {
  const { name, unit, icon } = kinds[id]!
  return { id, count, benefit_name: name, benefit_unit: unit, benefit_icon: `/images/badge/${icon}.svg` }
}

const entry = (daysAgo: number, remark: string, amount: number, operation_type = 1): Entry => ({
  created_at: clockText(unixNow() - daysAgo * day - 2 * hour),
  remark,
  amount,
  operation_type,
})

function firstRewards({ part }: Member): Rewards {
  const today = dayNumber(unixNow())
  if (!part) return { tasks: {}, since: today, shared: [], draws: 1, drawn: 0, entries: {} }
  if (part === 'newcomer') return { tasks: {}, since: today, shared: [1], draws: 1, drawn: 0, entries: {} }
  return {
    since: today - 2,
    tasks: {
      26: { share_count: 1, share_time: clockText(unixNow() - day), log_id: 0 },
      24: { share_count: 1, share_time: clockText(unixNow() - day), log_id: 0 },
      33: { share_count: 1, share_time: clockText(unixNow()), log_id: 0 },
      36: { share_count: 1, share_time: clockText(unixNow()), log_id: 7001 },
      37: { share_count: 1, share_time: clockText(unixNow()), log_id: 7002 },
    },
    // Who plays a part has shared today, so that the board greets them with no offer.
    shared: part === 'promoter' || part === 'referrer' ? [1] : [1, 3],
    draws: 3,
    drawn: 0,
    entries: {
      1: [entry(1, '邀请老板注册', 3), entry(2, '查看电话', 1, 2), entry(4, '完善个人资料', 2)],
      3: [entry(2, '转发到老板群', 1)],
      5: [entry(3, '七日任务第1天奖励', 2)],
      12: [entry(0, '邀请工友注册', 3), entry(1, '拨打电话', 1, 2), entry(1, '转发到工友群', 1), entry(3, '完善我的简历', 3)],
      8: [entry(1, '转发到朋友圈', 1)],
      10: [entry(2, '七日任务第1天奖励', 2)],
      9: [entry(3, '推荐钢筋工', 1, 2), entry(4, '上传项目经验', 1)],
    },
  }
}

export const rewardsOf = (db: Db, member: Member) => stateOf(db.rewards, member, firstRewards(member))

export const balance = (entries: Entry[]) =>
  entries.reduce((sum, { amount, operation_type }) => sum + (operation_type === 1 ? amount : -amount), 0)

export function book(db: Db, member: Member, id: number, remark: string, amount: number, operation_type = 1) {
  const rewards = rewardsOf(db, member)
  const { entries } = rewards
  if (operation_type === 1) rewards.unread = id
  entries[id] = [{ ...entry(0, remark, amount, operation_type), created_at: clockText(unixNow()) }, ...(entries[id] ?? [])]
}

export const isToday = (time: string) => time.slice(0, 10) === dayOf(unixNow())
