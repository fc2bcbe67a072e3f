import { api } from '@/api'
import type { WorkTypeNode } from '@/api/types/resume'
import { refreshAreas } from '@/app/areas'
import { areaTree } from '@/utils/areas'

/** The stored area tree; a fresh one while there is none. */
export async function loadAreas() {
  const stored = areaTree()
  return stored.length ? stored : refreshAreas()
}

let workTypes: WorkTypeNode[] | undefined

/** The work-type tree, asked for once in a run. */
export async function loadWorkTypes() {
  workTypes ??= (await api.work.job_type_list.get()).result
  return workTypes
}
