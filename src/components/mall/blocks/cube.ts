/** Where a picture lies in its grid: "row / column / row end / column end". */
interface Cell {
  area?: string
  /** "natural": as high as the picture is; "half": of a lower row. */
  height?: 'natural' | 'half'
}

export interface Arrangement {
  columns: number
  /** Pictures by their place; without it all of them follow each other. */
  cells?: Cell[]
  height?: 'natural'
}

const wide: Cell = { height: 'natural' }

/** The ways in which an operator can lay pictures out; the free one is drawn apart. */
export const arrangements: Record<number, Arrangement | undefined> = {
  0: { columns: 1, height: 'natural' },
  1: { columns: 2 },
  2: { columns: 3 },
  3: { columns: 2, cells: [{}, {}, { ...wide, area: '2 / 1 / 3 / 3' }] },
  4: { columns: 2, cells: [{ ...wide, area: '1 / 1 / 2 / 3' }, {}, {}] },
  5: { columns: 2, cells: [{ area: '1 / 1 / 3 / 2' }, { area: '1 / 2 / 2 / 3' }, { area: '2 / 2 / 3 / 3' }] },
  6: { columns: 2, cells: [{ area: '1 / 1 / 2 / 2' }, { area: '2 / 1 / 3 / 2' }, { area: '1 / 2 / 3 / 3' }] },
  7: { columns: 2 },
  8: {
    columns: 6,
    cells: [
      { area: '1 / 1 / 2 / 4' },
      { area: '1 / 4 / 2 / 7' },
      { area: '2 / 1 / 3 / 3', height: 'half' },
      { area: '2 / 3 / 3 / 5', height: 'half' },
      { area: '2 / 5 / 3 / 7', height: 'half' },
    ],
  },
  9: { columns: 4, cells: [{ area: '1 / 1 / 3 / 3' }, { area: '1 / 3 / 2 / 5' }, { area: '2 / 3 / 3 / 4' }, { area: '2 / 4 / 3 / 5' }] },
  10: { columns: 1, cells: [wide] },
}

export const FREE = 11
/** Width on which the free arrangement is measured. */
const DESIGN = 375

interface Box {
  startX: number
  startY: number
  w: number
  h: number
}

const part = (length: number, whole: number) => `${(length / whole) * 100}%`

/** The free arrangement is as high as its lowest picture. */
export const heightOf = (boxes: Box[]) => Math.max(0, ...boxes.map(({ startY, h }) => startY + h))

export const placeOf = ({ startX, startY, w, h }: Box, height: number) => ({
  left: part(startX, DESIGN),
  top: part(startY, height),
  width: part(w, DESIGN),
  height: part(h, height),
})
