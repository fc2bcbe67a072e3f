import type { DatedWorkerRow, WorkerJobType } from '@/api/types/workers'
import { getTypeByValue } from '@/utils/recruitDict'
import { wishedPay } from '../personalDetails/resumeTexts'

const isMan = (sex: number) => sex === 1

/** 王先生; 工友 without a name. */
export function politeName({ name, member_name, member_sex }: Partial<Pick<DatedWorkerRow, 'name' | 'member_name' | 'member_sex'>>) {
  const surname = (name || member_name || '').charAt(0)
  if (!surname) return '工友'
  return surname + (isMan(member_sex!) ? '先生' : '女士')
}

/** 男 · 45岁 */
export const personText = ({ member_sex, member_age }: Pick<DatedWorkerRow, 'member_sex' | 'member_age'>) =>
  (isMan(member_sex) ? '男' : '女') + (member_age ? ` · ${member_age}岁` : '')

/** "300-400元/日" */
export const shortPay = (type: WorkerJobType) => wishedPay(type).replace(' - ', '-')

/** 木工/瓦工, and the pay of the first */
export function wish({ type }: Pick<DatedWorkerRow, 'type'>) {
  const [first] = type ?? []
  if (!first) return { work: '-', pay: '' }
  return {
    work: type
      .map((each) => each.job_name)
      .filter(Boolean)
      .join('/'),
    pay: shortPay(first),
  }
}

export function tags({ type, personal_id }: Pick<DatedWorkerRow, 'type' | 'personal_id'>) {
  const [first] = type ?? []
  const groups = ['job_level', 'job_personnel', 'job_mode', 'job_cycle'] as const
  return [personal_id && '已实名', ...groups.map((group) => getTypeByValue(group, first?.[group]))].filter(Boolean)
}
