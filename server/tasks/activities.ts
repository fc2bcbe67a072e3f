import { endpoints } from '../../src/api/endpoints/all'
import { clockText, unixNow } from '../core/clock'
import { done, handle } from '../core/handle'
import { nextId } from '../core/rows'
import { benefit, book, rewardsOf, weekdayOf } from './rewardData'

const { index, me } = endpoints
const REGISTRATION = 32
const BENEFIT_DAYS = [2, 4, 5]

handle(index.register_activity, ({ member }) => (member.hasRegisterReward ? { activity_id: 4 } : ''))

handle(index.share_activity_7d, ({ member, db }) => {
  const rewards = rewardsOf(db, member)
  const today = weekdayOf(rewards)
  return { day: today, progress: [1, 2, 3, 4, 5, 6, 7].map((day) => ({ day, shared: rewards.shared.includes(day) ? 1 : 0 })) }
})

handle(me.get_activity_benefits, ({ member, db }) => {
  const rewards = rewardsOf(db, member)
  const today = weekdayOf(rewards)
  return {
    today_7d_is_completed: rewards.shared.includes(today) ? 1 : 0,
    tips: { list: [{ benefit_id: 13, balance: 1, benefit_unit: '个' }] },
  }
})

handle(me.complete_activity, ({ query, member, db }) => {
  const rewards = rewardsOf(db, member)
  const today = weekdayOf(rewards)
  if (!rewards.shared.includes(today)) rewards.shared.push(today)
  const won = BENEFIT_DAYS.includes(today) ? [benefit(Number(query.activity_id) === 11 ? 12 : 1, 1)] : []
  return { benefits: won, jobActivityUserBenefitLog: won.map(({ count }) => ({ amount: count })) }
})

handle(index.continuous_completion_7d, ({ member, db }) =>
  rewardsOf(db, member).shared.length === 7 ? { id: 1 } : done(null, '还未连续完成七日任务'),
)

handle(index.login_activity, () => '')

handle(index.get_lottery_count, ({ member, db }) => ({ count: rewardsOf(db, member).draws }))

/** Cash and benefits take turns. */
handle(index.draw_lottery, ({ query, member, db }) => {
  const rewards = rewardsOf(db, member)
  if (Number(query.activity_id) === REGISTRATION) member.hasRegisterReward = false
  else if (!rewards.draws) return done(null, '暂无抽奖机会')
  else rewards.draws--
  if (rewards.drawn++ % 2) {
    const won = benefit(query.user_type === 'C' ? 12 : 1, 2)
    book(db, member, won.id, '转盘抽奖', won.count)
    return { type: 'benefit' as const, data: won }
  }
  const id = nextId(db.cashPrizes, 601)
  const amount = 866
  db.cashPrizes.unshift({
    id,
    member_id: member.member_id,
    amount,
    state: 'unclaimed',
    created_at: clockText(unixNow()),
    job_benefit: null,
  })
  return { type: 'money' as const, data: { create_id: id, amount } }
})

handle(index.get_unread_benefit, ({ member, db }) => {
  const rewards = rewardsOf(db, member)
  const { unread: id } = rewards
  rewards.unread = undefined
  return id ? { id } : []
})

handle(me.check_can_get_benefit, () => '')
