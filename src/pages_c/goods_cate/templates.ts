/** What the category page shows, by the layout that the shop's operator has chosen. */
export interface Template {
  number: 1 | 2 | 3 | 4
  /** Without goods it leads to their list. */
  goods: 'none' | 'rows' | 'columns'
  /** A strip of the top categories over the page, in place of the rail at its side. */
  strip?: boolean
  /** Shows the third level, too. */
  deep?: boolean
}

const templates: Record<Template['number'], Template> = {
  1: { number: 1, goods: 'none' },
  2: { number: 2, goods: 'rows', deep: true },
  3: { number: 3, goods: 'rows' },
  4: { number: 4, goods: 'columns', strip: true },
}

/** By the variant, for one, two and three levels of categories; 0 shows nothing. */
const matrix = [[1, 1, 1], [0, 3, 2], [0, 2, 2], [0, 2, 4], [0, 3, 0], [0, 4, 0]] as const

export function templateOf({ level, index }: { level: number; index: number }): Template | undefined {
  const row = matrix[Number(index)]
  const number = Number(index) === 0 ? 1 : row?.[Number(level) - 1]
  return number ? templates[number] : undefined
}
