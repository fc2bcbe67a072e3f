import { endpoints } from '../../src/api/endpoints/all'
import type { BenefitCounts } from '../../src/api/types/rewards'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail, handle } from '../core/handle'
import { stateOf, update } from '../core/rows'
import type { Member } from '../members/memberData'
import { book } from '../tasks/rewardData'
import { ownPost } from './posts'
import { resumeOf } from './rows'

const { activity } = endpoints

/** How many are left of each benefit. */
type Benefits = Omit<BenefitCounts, 'pos_count'>

declare module '../core/db' {
  interface Db {
    /** Left to spend on posts, by member. */
    benefits: Map<number, Benefits>
  }
}

seed('benefits', new Map())

const firstBenefits: Benefits = {
  benefit_2: 3,
  benefit_3: 5,
  benefit_4: 1,
  benefit_5: 2,
  benefit_6: 1,
  benefit_7: 1,
}

const benefitsOf = (db: Db, member: Member) => stateOf(db.benefits, member, firstBenefits)

function spend(db: Db, member: Member, benefit: keyof Benefits) {
  const benefits = benefitsOf(db, member)
  if (!benefits[benefit]) fail(100, '您暂未获得此权益')
  benefits[benefit]--
}

handle(activity.my_benefit_count, ({ member, db }) => ({
  ...benefitsOf(db, member),
  pos_count: db.posts.filter(({ member_id }) => member_id === member.member_id).length,
}))

/** Refreshed posts count as new. */
handle(activity.exposure, ({ query, member, db }) => {
  const post = ownPost(db, member, query.id)
  spend(db, member, 'benefit_3')
  post.create_time = unixNow()
})

handle(activity.hiring, ({ query, member, db }) => {
  const post = ownPost(db, member, query.id)
  spend(db, member, 'benefit_5')
  update(post, { create_time: unixNow(), urgent_until: unixNow() + 3 * day })
})

handle(activity.precise, ({ query, member, db }) => {
  const post = ownPost(db, member, query.id)
  spend(db, member, 'benefit_4')
  post.is_precise = 1
})

handle(activity.open_board, ({ query, member, db }) => {
  const post = ownPost(db, member, query.job_position_id)
  spend(db, member, 'benefit_7')
  post.is_open_board = 1
})

/** With a post: a message to fitting workers; without: a pin of the own resume. */
handle(activity.create_order_benefit, ({ query, member, db }) => {
  if (query.job_position_id) {
    ownPost(db, member, query.job_position_id)
    spend(db, member, 'benefit_6')
    return
  }
  const resume = resumeOf(db, member) ?? fail(100, '请先创建简历')
  resume.pinned_until = unixNow() + day
  book(db, member, 8, '简历置顶', 1, 2)
})
