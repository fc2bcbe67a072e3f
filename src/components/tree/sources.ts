import { api } from '@/api'
import { readPage } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'
import type { QualificationMatch, QualificationNode } from '@/api/types/enterprises'
import type { Id } from '@/api/types/values'
import { loadAreas, withCities } from '@/app/areas'
import { once } from '@/utils/once'
import { treeOf, type PathEntry, type TreeNode } from './paths'

/** What a tree picker offers. Trees hold thousands of entries: they stay out of reactive state. */
export interface TreeSource {
  load: () => Promise<TreeNode[]>
  /** Finds entries by their names. */
  search?: (keyword: string) => Promise<PathEntry[]>
}

/** A hit on a whole kind of qualification stands for all of its grades. */
const hitsIn = (answer: ApiResponse<QualificationMatch[]>) =>
  readPage(answer).rows.map(({ qua_text, range_ids, gc_id }) => ({ text: qua_text, value: range_ids || gc_id }))

const qualificationTree = (answer: ApiResponse<QualificationNode[]>, value: 'value' | 'gc_id' = 'value') =>
  treeOf(readPage(answer).rows, 'gc_name', value)

export const companyQualifications: TreeSource = {
  load: once(async () => qualificationTree(await api.company.constructionenterprise.post())),
  search: async (keyword) => hitsIn(await api.company.construction_enterprise_search.get({ keyword })),
}

export const staffQualifications: TreeSource = {
  load: once(async () => qualificationTree(await api.company.constructionpersonnel.post())),
  search: async (keyword) => hitsIn(await api.company.construction_personnel_search.get({ keyword })),
}

/** The same by the numbers that the records of a company hold. */
export const staffCertificates: TreeSource = {
  ...staffQualifications,
  load: once(async () => qualificationTree(await api.company.constructionpersonnel.post(), 'gc_id')),
}

/**
 * The qualifications that one company holds: by their types ("type_id"), or by the company's own
 * records ("id").
 */
export function qualificationsOf(id: Id, value: 'type_id' | 'id'): TreeSource {
  const list = async (name?: string) => treeOf(readPage(await api.company.getQyzzList.post({ id, name })).rows, 'name', value)
  return { load: () => list(), search: list }
}

/** Provinces with their cities; a municipality stands alone. */
export const regions: TreeSource = {
  load: async () => treeOf((await loadAreas()).map(withCities), 'area_name', 'area_id'),
}

/** Those of them where a company has filed for work. */
export const filingRegionsOf = (eid: Id): TreeSource => ({
  load: async () => treeOf(readPage(await api.common.areaList.post({ deep: 1, eid })).rows.map(withCities), 'area_name', 'area_id'),
})
