export interface RankRow {
  id: number
  avatar: string
  nickname: string
  /** By which the places are given. */
  value: number | string
}

export interface RankAnswer {
  rows: RankRow[]
  /** The viewer's own line; `position` as far as the server tells it. */
  own: Partial<RankRow> & { position?: number }
}

/** The highest first, and the smaller id of equals; who has the same shares a place, and no place is left out. */
export function ranked<Row extends Pick<RankRow, 'id' | 'value'>>(rows: Row[]) {
  const sorted = [...rows].sort((one, other) => Number(other.value) - Number(one.value) || one.id - other.id)
  let rank = 0
  return sorted.map((row, index) => {
    if (Number(row.value) !== Number(sorted[index - 1]?.value)) rank++
    return { ...row, rank }
  })
}
