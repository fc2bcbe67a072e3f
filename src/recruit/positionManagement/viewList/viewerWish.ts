import type { DatedWorkerRow } from '@/api/types/workers'
import { shortPay } from '../../markList/workerTexts'

/** What a viewer looks for, and the pay where one is named. */
export function viewerWish({ workType, type }: Pick<DatedWorkerRow, 'workType' | 'type'>) {
  const [first] = type ?? []
  return { work: workType || first?.job_name || '', pay: first ? shortPay(first) : '' }
}
