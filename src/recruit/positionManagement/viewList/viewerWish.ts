import type { DatedWorkerRow } from '@/api/types/workers'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'

/** What a viewer looks for, and the pay where one is named. */
export function viewerWish({ workType, type }: Pick<DatedWorkerRow, 'workType' | 'type'>) {
  const [first] = type ?? []
  const work = workType || first?.job_name || ''
  const isOpen = first?.method === NEGOTIABLE
  if (!first || (!isOpen && !(Number(first.start_salary) && Number(first.end_salary)))) return { work, pay: '' }
  return { work, pay: isOpen ? '面议' : `${first.start_salary}-${first.end_salary}元/${getTypeByValue('unit', first.unit)}` }
}
