import { api } from '@/api'
import type { WorkTypeNode } from '@/api/types/resume'

let workTypes: WorkTypeNode[] | undefined

/** The work-type tree, asked for once in a run. */
export async function loadWorkTypes() {
  workTypes ??= (await api.work.job_type_list.get()).result
  return workTypes
}
