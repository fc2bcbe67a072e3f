import { endpoints } from '../../src/api/endpoints/all'
import type { Task, TaskBenefit } from '../../src/api/types/tasks'
import { clockText, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import type { Member } from '../members/memberData'
import { benefit, book, isToday, rewardsOf } from './rewardData'

const { me } = endpoints

type Offer = [id: number, name: string, icon: string, type: 1 | 2, is_new: 0 | 1, benefit: TaskBenefit]

const offers: Offer[] = [
  [26, '开启消息通知', 'bell', 1, 1, benefit(12, 1)],
  [25, '完善我的简历', 'edit', 1, 1, benefit(8, 1)],
  [30, '通过实名认证', 'shield', 1, 1, benefit(12, 2)],
  [13, '添加客服微信', 'headset', 1, 1, benefit(12, 1)],
  [14, '关注公众号', 'star', 1, 1, benefit(12, 1)],
  [33, '邀请工友注册', 'crew', 1, 0, benefit(12, 3)],
  [36, '转发到工友群', 'chat', 1, 0, benefit(12, 1)],
  [38, '转发到朋友圈', 'share', 1, 0, benefit(8, 1)],
  [15, '浏览职位', 'eye', 1, 0, benefit(12, 1)],
  [24, '完善个人资料', 'person', 2, 1, benefit(1, 2)],
  [31, '通过实名认证', 'shield', 2, 1, benefit(5, 1)],
  [16, '添加客服微信', 'headset', 2, 1, benefit(1, 1)],
  [17, '关注公众号', 'star', 2, 1, benefit(1, 1)],
  [41, '发布第一个职位', 'add', 2, 1, benefit(3, 1)],
  [34, '邀请老板注册', 'crew', 2, 0, benefit(1, 3)],
  [37, '转发到老板群', 'chat', 2, 0, benefit(3, 1)],
  [39, '转发到朋友圈', 'share', 2, 0, benefit(5, 1)],
  [35, '浏览简历', 'eye', 2, 0, benefit(1, 1)],
]

const nothingYet = { share_count: 0, share_time: '', log_id: 0 }

/** Daily tasks begin anew each day. */
function progressOf(rewards: ReturnType<typeof rewardsOf>, [id, , , , is_new]: Offer) {
  const progress = rewards.tasks[id] ?? nothingYet
  return is_new || isToday(progress.share_time) ? progress : nothingYet
}

handle(me.inviter_list_new, ({ query, member, db }) =>
  offers
    .filter(([, , , type, is_new]) => type === Number(query.type) && is_new === Number(query.is_new))
    .map((offer): Task => {
      const [id, activity_name, icon, type, is_new, reward] = offer
      const img = `/images/badge/${icon}.svg`
      return { id, activity_name, img, type, is_new, benefit: [reward], ...progressOf(rewardsOf(db, member), offer) }
    }),
)

/** A step of a task is done. */
export function countTask(db: Db, member: Member, task: number) {
  const offer = offers.find(([id]) => id === task)
  if (!offer) return
  const rewards = rewardsOf(db, member)
  const progress = progressOf(rewards, offer)
  rewards.tasks[task] = { ...progress, share_count: progress.share_count + 1, share_time: clockText(unixNow()) }
}

handle(me.activity_join, ({ query, member, db }) => countTask(db, member, Number(query.activity_id)))

handle(me.get_benefit, ({ query, member, db }) => {
  const offer = offers.find(([id]) => id === Number(query.activity_id)) ?? fail(100, '活动不存在')
  const [id, name, , , , reward] = offer
  const rewards = rewardsOf(db, member)
  const progress = progressOf(rewards, offer)
  const isVerified = (id === 30 || id === 31) && member.identity
  if (progress.log_id) fail(100, '您已领取过该奖励')
  if (!progress.share_time && !isVerified) fail(100, '任务还未完成')
  rewards.tasks[id] = { ...progress, share_time: progress.share_time || clockText(unixNow()), log_id: 7100 + id }
  book(db, member, reward.id, name, reward.count)
})
