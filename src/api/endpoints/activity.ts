import { addsUp, call } from '../endpoint'
import type { BenefitCounts } from '../types/rewards'
import type { BenefitAccount } from '../types/tasks'
import type { Id, None } from '../types/values'

/** The page that shows what is left of the member's benefits. */
const at = 'meinfo/entitlement/entitlement'

export const activity = {
  my_benefit_count: call<None, BenefitCounts>('GET', 'activity_center/my_benefit_count'),
  create_order_benefit: addsUp(
    call<{ job_position_id?: Id; job_msg_order_content?: string }>('POST', 'job_order/create_order_benefit'),
    '职位群发',
    { of: 'job_position_id', at },
  ),
  open_board: addsUp(call<{ job_position_id: Id }>('GET', 'job_position_manage/open_board'), '招工看板解锁', { of: 'job_position_id', at }),
  get_benefit: call<{ benefit_type: 1 | 2 }, BenefitAccount[]>('POST', 'job_my_activity_benefit/get_benefit'),
  set_precise: addsUp(call<{ member_resume_type_id_str: string }>('POST', 'job_member_resume/set_precise'), '精准推荐设置', { at }),
  set_hiring_type: addsUp(call<{ member_resume_id: Id; type_id: string }>('POST', 'employer/set_hiring_type'), '急活优先通知设置', {
    of: 'member_resume_id',
    at,
  }),
  exposure: addsUp(call<{ id: Id }>('POST', 'employer/exposure'), '职位刷新', { at }),
  hiring: addsUp(call<{ id: Id }>('POST', 'employer/hiring'), '急聘设置', { at }),
  precise: addsUp(call<{ id: Id }>('POST', 'employer/precise'), '精准推荐解锁', { at }),
}
