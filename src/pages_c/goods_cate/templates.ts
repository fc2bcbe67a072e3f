import type { Category } from '@/mall/endpoints/goods'

/** What the category page shows, by the layout that the shop's operator has chosen. */
export interface Template {
  number: 1 | 2 | 3 | 4
  /** Without goods it leads to their list. */
  goods: 'none' | 'rows' | 'columns'
  /** A strip of the top categories over the page, in place of the rail at its side. */
  strip?: boolean
}

const templates: Record<Template['number'], Template> = {
  1: { number: 1, goods: 'none' },
  2: { number: 2, goods: 'rows' },
  3: { number: 3, goods: 'rows' },
  4: { number: 4, goods: 'columns', strip: true },
}

/** From here on the third level shows, too. */
export const DEEP = 3

/** By the variant, for one, two and three levels of categories; 0 shows nothing. */
const matrix = [
  [1, 1, 1],
  [0, 3, 2],
  [0, 2, 2],
  [0, 2, 4],
  [0, 3, 0],
  [0, 4, 0],
] as const

export function templateOf({ level, index }: { level: number; index: number }): Template | undefined {
  const row = matrix[index]
  const number = index === 0 ? 1 : row?.[level - 1]
  return number ? templates[number] : undefined
}

/** What lies below a category, for pages without goods; with one level all that there are. */
export function groupsOf(tops: Category[], top: Category | undefined, level: number): { title?: Category; cells: Category[] }[] {
  const below = top?.children ?? []
  if (level < DEEP) return [{ cells: level > 1 ? below : tops }].filter(({ cells }) => cells.length)
  return below.map((title) => ({ title, cells: title.children?.length ? title.children : [title] }))
}
