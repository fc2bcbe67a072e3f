import { api } from '@/api'
import { readPage } from '@/api/answers'
import type { WorkTypeNode } from '@/api/types/resume'

let workTypes: WorkTypeNode[] = []

/** The work-type tree, asked for once in a run. */
export async function loadWorkTypes() {
  if (!workTypes.length) workTypes = readPage(await api.work.job_type_list.get()).rows
  return workTypes
}
