import type { WorkerJobType, WorkerResume } from '@/api/types/workers'
import { maskName } from '@/utils/masks'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'
import { strengthsText } from '../resume/expectations'

/** A resume on display: without the worker's own signature for the chat service. */
export type ShownResume = Omit<WorkerResume, 'sig'>

type Person = Partial<Pick<WorkerResume['resume'], 'name' | 'member_name' | 'member_sex' | 'member_age' | 'duty_time'>>

/** The name that a worker gives, hidden like the verified one where it is the same. */
export function givenName({ name, member_name, member_sex }: Person) {
  if (member_name) return member_name === name ? maskName(member_name) : member_name
  return member_sex === 2 ? '女士' : '先生'
}

export const shownName = (person: Person) => (person.name ? maskName(person.name) : givenName(person))

/** "男 · 42岁" */
export const sexAndAge = ({ member_sex, member_age }: Person) =>
  [['男', '女'][Number(member_sex) - 1], member_age && `${member_age}岁`].filter(Boolean).join(' · ')

export const dutyText = ({ duty_time }: Person) => ['随时到岗', '月内到岗', '考虑机会', '暂不考虑'][Number(duty_time) - 1] ?? ''

/** "300 - 400元/日", '' while the worker has named no pay. */
export function wishedPay({ method, start_salary, end_salary, unit }: WorkerJobType) {
  if (method === NEGOTIABLE) return '面议'
  if (!Number(start_salary) || !Number(end_salary)) return ''
  const per = getTypeByValue('unit', unit)
  return `${start_salary} - ${end_salary}${per && `元/${per}`}`
}

export const strengths = (type: WorkerJobType) => strengthsText(type) || '暂无职业优势'
