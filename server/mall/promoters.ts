import { promoters } from '../../src/mall/endpoints/promoters'
import { commissionLeft } from './buyers/commission'
import { handleMall } from './handle'
import { moneyText } from './money'

const REVIEWED = 0
const MAY_APPLY = -1

const applications = new Set<number>()

handleMall(promoters.job_apply, ({ member }) => {
  applications.add(member.member_id)
  return null
})

handleMall(promoters.job_apply_info, ({ member }) => ({
  user: { status: member.part === 'promoter' ? 1 : applications.has(member.member_id) ? REVIEWED : MAY_APPLY },
}))

handleMall(promoters.agentLevelList, ({ member, db }) => ({
  user: { is_promoter: Number(member.part === 'promoter'), commissionCount: moneyText(commissionLeft(db, member)) },
}))
