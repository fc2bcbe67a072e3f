import { api } from '@/api'
import type { WorkTypeNode } from '@/api/types/resume'
import { describe } from '@/app/areas'
import { areaTree } from '@/utils/areas'

/** The area tree that the app stored at its start; a fresh one while there is none. */
export async function loadAreas() {
  const stored = areaTree()
  if (stored.length) return stored
  const { result } = await api.common.areaList.post({ deep: 1 })
  return result.map((province) => describe(province))
}

let workTypes: WorkTypeNode[] | undefined

/** The work-type tree, asked for once in a run. */
export async function loadWorkTypes() {
  workTypes ??= (await api.work.job_type_list.get()).result
  return workTypes
}
