import type { WorkTypeNode } from '@/api/types/resume'
import type { WorkType } from '@/utils/workTypes'

export const MOST_TYPES = 5

/** A work type as picked from the tree. Posts store its place there: category, group, type. */
interface PickedType extends WorkTypeNode {
  active: true
  activeIndex: number
  index_: number
  indexs_: number
}

/** The categories and groups that hold work types with this text in their name, and those types. */
export function findTypes(tree: WorkTypeNode[], text = '') {
  const typesOf = (group: WorkTypeNode, activeIndex: number, index_: number) =>
    (group.children ?? [])
      .map((type, indexs_): PickedType => ({ ...type, active: true, activeIndex, index_, indexs_ }))
      .filter((type) => type.job_name?.includes(text))

  return tree
    .map(({ job_name, children }, activeIndex) => ({
      activeIndex,
      job_name,
      groups: (children ?? [])
        .map((group, index_) => ({ job_name: group.job_name, types: typesOf(group, activeIndex, index_) }))
        .filter(({ types }) => types.length),
    }))
    .filter(({ groups }) => groups.length)
}

/** Takes a chosen work type back, or adds it at the end. */
export function toggleType(chosen: WorkType[], type: WorkType) {
  const others = chosen.filter(({ id }) => id !== type.id)
  return others.length < chosen.length ? others : [...chosen, type]
}
