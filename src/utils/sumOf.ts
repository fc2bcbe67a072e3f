/** Adds up what is known of each. */
export const sumOf = <Row>(rows: readonly Row[] | null | undefined, amountOf: (row: Row) => number | undefined) =>
  (rows ?? []).reduce((sum, row) => sum + (amountOf(row) || 0), 0)
