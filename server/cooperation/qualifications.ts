import type { QualificationMatch, QualificationNode } from '../../src/api/types/enterprises'
import { idList, type Field } from '../core/fields'
import { companyCatalogue, staffCatalogue } from './catalogue'

/** A grade of a qualification, as companies and people hold it. */
export interface Grade {
  id: number
  /** "施工总承包/建筑工程/一级" */
  path: string
  /** "建筑工程施工总承包一级" */
  name: string
  /** Of the kind that it is a grade of. */
  kind_id: number
}

interface Forest {
  tree: QualificationNode[]
  grades: Map<number, Grade>
}

const isGraded = (grade: string) => grade !== '不分等级'

/** Ids run through a tree from the top; a `value` is as far from its id as `apart` says. */
function growForest(catalogue: Record<string, string[]>, first: number, apart = 0): Forest {
  const grades = new Map<number, Grade>()
  let next = first

  function node(gc_name: string, below: (id: number) => QualificationNode[] = () => []): QualificationNode {
    const id = next++
    const children = below(id)
    return { gc_id: id, value: id + apart, gc_name, ...(children.length > 0 && { children }) }
  }

  const gradeOf = (group: string, kind: string, kind_id: number) => (grade: string) => {
    const leaf = node(grade)
    const name = kind + (kind === group ? '' : group) + (isGraded(grade) ? grade : '')
    grades.set(leaf.gc_id, { id: leaf.gc_id, path: `${group}/${kind}/${grade}`, name, kind_id })
    return leaf
  }

  const tree = Object.entries(catalogue).map(([group, lines]) =>
    node(group, () =>
      lines.flatMap((line) => {
        const [kinds = '', names = ''] = line.split(': ')
        return kinds.split('、').map((kind) => node(kind, (id) => names.split('、').map(gradeOf(group, kind, id))))
      }),
    ),
  )
  return { tree, grades }
}

export const companyQualifications = growForest(companyCatalogue, 1)

const STAFF_VALUES = 100_000
export const staffQualifications = growForest(staffCatalogue, 5001, STAFF_VALUES)

/** Searches and orders name certificates by their `value`, too; the records of a company know their ids alone. */
export const staffIds = (asked: Field) => idList(asked).map((id) => id % STAFF_VALUES)

/** People leave out what goes without saying: "建筑工程二级" is "建筑工程施工总承包二级". */
export function isCalled(name: string, keyword = '') {
  let end = 0
  return [...keyword.trim()].every((letter) => (end = name.indexOf(letter, end) + 1))
}

/** A whole kind comes first and stands for all of its grades. */
export function findQualifications({ grades }: Forest, keyword: string): QualificationMatch[] {
  const words = keyword.trim().split(/\s+/)
  const hits = [...grades.values()].filter(({ path, name }) => words.every((word) => isCalled(path, word) || isCalled(name, word)))
  const kinds = new Map<number, Grade[]>()
  for (const grade of hits) kinds.set(grade.kind_id, [...(kinds.get(grade.kind_id) ?? []), grade])
  return [...kinds].flatMap(([gc_id, found]) => [
    ...(found.length > 1
      ? [{ gc_id, qua_text: found[0]!.path.replace(/\/[^/]+$/, ''), range_ids: found.map(({ id }) => id).join(',') }]
      : []),
    ...found.map(({ id, path }) => ({ gc_id: id, qua_text: path, range_ids: '' })),
  ])
}
