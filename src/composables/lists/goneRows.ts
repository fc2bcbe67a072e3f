/** Rows that the user has taken out of a list. At the server those on later pages have moved up since its last answer. */
export function goneRows<Row>() {
  let gone: ((row: Row) => boolean)[] = []
  let haveMoved = false

  return {
    haveMoved: () => haveMoved,
    /** `wereThere` tells whether the list has held any. */
    add(matches: (row: Row) => boolean, wereThere: boolean) {
      gone.push(matches)
      haveMoved ||= wereThere
    },
    /** Call it when the server is asked, and what it gives with the answer: it may still hold what has gone since. */
    ask(isAnew: boolean) {
      if (isAnew) gone = []
      const before = gone.length
      return (rows: Row[]) => {
        haveMoved = gone.length > before
        return rows.filter((row) => !gone.some((matches) => matches(row)))
      }
    },
  }
}
