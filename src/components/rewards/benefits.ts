import { HOME } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'

interface BenefitKind {
  /** On the button that leads to its use; none for what can't be used by itself. */
  label: string
  /** The same where the benefit has just been won. */
  offer?: string
  about?: string
  rule?: string
  /** Where the popup that announces it leads. */
  spentAt?: Route
}

const MY_BENEFITS = 'meinfo/entitlement/entitlement'
const POSTS = 'recruit/positionManagement/index'

/** What each kind of benefit is for. */
export const benefitKinds: Record<number, BenefitKind | undefined> = {
  1: { label: '去联系', about: '查看电话，直接谈话', rule: '单次通话消耗1张', spentAt: HOME },
  2: { label: '去发布', spentAt: MY_BENEFITS },
  3: { label: '去置顶', about: '使用后，您的职位排第一', rule: '单职位消耗1张，持续24小时', spentAt: POSTS },
  4: { label: '去解锁', spentAt: POSTS },
  5: { label: '去加急', about: '特殊标识，插队安排', rule: '单职位消耗1张，持续24小时', spentAt: POSTS },
  6: { label: '去群发', spentAt: POSTS },
  7: { label: '去查看', spentAt: POSTS },
  8: { label: '立即置顶', offer: '去置顶', about: '简历前排展示，老板先看', rule: '单次消耗1张，持续24小时', spentAt: MY_BENEFITS },
  9: { label: '去选择', spentAt: MY_BENEFITS },
  10: { label: '去选择', about: '急招高薪岗，优先推送', rule: '单工种消耗1张，持续24小时', spentAt: MY_BENEFITS },
  11: { label: '去联系客服' },
  12: { label: '去联系', about: '解锁电话，一键直连', rule: '单次通话消耗1张', spentAt: HOME },
  13: { label: '去领取', spentAt: 'meinfo/taskCenter/index' },
}
