/** The outer cells of a grid of three by three, clockwise from the corner. */
export const ring = [0, 1, 2, 5, 8, 7, 6, 3]
export const BUTTON = 4

const LAPS = 5
const MOVE_MS = 80
const SLOW_MOVES = 14
const SLOWER_MS = 40

/** How long the light stays on each cell of a run that ends `beyond` cells after its last full lap. */
export function runTimes(beyond: number) {
  const moves = LAPS * ring.length + beyond
  return Array.from({ length: moves }, (_, move) => MOVE_MS + SLOWER_MS * Math.max(move - (moves - SLOW_MOVES - 1), 0))
}
