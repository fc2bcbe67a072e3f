import { api } from '@/api'
import type { QualificationMatch, QualificationNode } from '@/api/types/enterprises'
import type { Id } from '@/api/types/values'
import { loadAreas, withCities } from '@/app/areas'
import { treeOf, type PathEntry, type TreeNode } from './paths'

/** What a tree picker offers. Trees hold thousands of entries: they stay out of reactive state. */
export interface TreeSource {
  load: () => Promise<TreeNode[]>
  /** Finds entries by their names. */
  search?: (keyword: string) => Promise<PathEntry[]>
}

/** Asks once in a run; a failed answer is asked for again. */
function once<Tree>(load: () => Promise<Tree>) {
  let kept: Promise<Tree> | undefined
  return () =>
    (kept ??= load().catch((error) => {
      kept = undefined
      throw error
    }))
}

/** A hit on a whole kind of qualification stands for all of its grades. */
const hitOf = ({ qua_text, range_ids, gc_id }: QualificationMatch) => ({ text: qua_text, value: range_ids || gc_id })

const qualificationTree = (nodes: QualificationNode[]) => treeOf(nodes, 'gc_name', 'value')

export const companyQualifications: TreeSource = {
  load: once(async () => qualificationTree((await api.company.constructionenterprise.post()).result)),
  search: async (keyword) => (await api.company.construction_enterprise_search.get({ keyword })).result.map(hitOf),
}

export const staffQualifications: TreeSource = {
  load: once(async () => qualificationTree((await api.company.constructionpersonnel.post()).result)),
  search: async (keyword) => (await api.company.construction_personnel_search.get({ keyword })).result.map(hitOf),
}

/**
 * The qualifications that one company holds: by their types ("type_id"), or by the company's own
 * records ("id").
 */
export function qualificationsOf(id: Id, value: 'type_id' | 'id'): TreeSource {
  const list = async (name?: string) => treeOf((await api.company.getQyzzList.post({ id, name })).result, 'name', value)
  return { load: () => list(), search: list }
}

/** Provinces with their cities; a municipality stands alone. */
export const regions: TreeSource = {
  load: async () => treeOf((await loadAreas()).map(withCities), 'area_name', 'area_id'),
}

/** Those of them where a company has filed for work. */
export const filingRegionsOf = (eid: Id): TreeSource => ({
  load: async () => treeOf((await api.common.areaList.post({ deep: 1, eid })).result.map(withCities), 'area_name', 'area_id'),
})
