import { shallowRef } from 'vue'
import { topPage } from './hosts'

/** The place that takes no taps for a moment, on its page. */
export const restingSpot = shallowRef<{ id: number; page: unknown; style: { left: string; top: string } }>()

let pressed: { left: string; top: string } | undefined
let count = 0

/** Notes where the finger, or the mouse, has gone down. */
export function notePress(event: TouchEvent | MouseEvent) {
  const { clientX, clientY } = 'touches' in event ? event.touches[0]! : event
  pressed = { left: `${clientX}px`, top: `${clientY}px` }
}

/**
 * Something else comes to lie where the finger was: an impatient second tap doesn't count there.
 * Sheets, pages and shared lists call it by themselves.
 */
export function restTaps() {
  if (pressed) restingSpot.value = { id: ++count, page: topPage(), style: pressed }
}

/** The list without these rows; those that move up are safe from the tap that took them away. */
export function without<Row>(rows: Row[], isGone: (row: Row, index: number) => boolean) {
  restTaps()
  return rows.filter((row, index) => !isGone(row, index))
}
