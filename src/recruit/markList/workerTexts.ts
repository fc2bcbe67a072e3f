import type { DatedWorkerRow } from '@/api/types/workers'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'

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

/** 木工/瓦工, and 300-400元/日 */
export function wish({ type }: Pick<DatedWorkerRow, 'type'>) {
  const [first] = type ?? []
  if (!first) return { work: '-', pay: '' }
  const pay = `${first.start_salary || 0}-${first.end_salary || 0}元/${getTypeByValue('unit', first.unit)}`
  return {
    work: type
      .map((each) => each.job_name)
      .filter(Boolean)
      .join('/'),
    pay: first.method === NEGOTIABLE ? '面议' : pay,
  }
}

export function tags({ type, personal_id }: Pick<DatedWorkerRow, 'type' | 'personal_id'>) {
  const [first] = type ?? []
  const groups = ['job_level', 'job_personnel', 'job_mode', 'job_cycle'] as const
  return [personal_id && '已实名', ...groups.map((group) => getTypeByValue(group, first?.[group]))].filter(Boolean)
}
