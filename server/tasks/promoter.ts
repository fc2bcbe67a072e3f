import { endpoints } from '../../src/api/endpoints/all'
import { seed } from '../core/db'
import { done, handle } from '../core/handle'

const { me } = endpoints
const REVIEWED = 1
const APPROVED = 2

declare module '../core/db' {
  interface Db {
    /** Members who have applied to become promoters. */
    promoterApplicants: Set<number>
  }
}

seed('promoterApplicants', new Set())

handle(me.identity_apply_info, ({ member, db }) => ({
  apply_state: member.part === 'promoter' ? APPROVED : db.promoterApplicants.has(member.member_id) ? REVIEWED : 0,
}))

handle(me.identity_apply, ({ member, db }) => {
  db.promoterApplicants.add(member.member_id)
  return done(null, '申请已提交')
})
