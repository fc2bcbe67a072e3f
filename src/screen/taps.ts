import { shallowRef } from 'vue'
import { topPage } from './hosts'

/** The place that takes no taps for a moment, on its page. */
export const restingSpot = shallowRef<{ id: number; page: unknown; style: Partial<Record<'left' | 'top' | 'transform', string>> }>()

/** Where the finger was on a page that the phone draws itself. */
const SOMEWHERE = { x: NaN, y: NaN }
let pressed: { x: number; y: number } | undefined
let count = 0
/** As wide as the place that rests. */
const NEAR = 48

/** Notes where the finger, or the mouse, has gone down. */
export function notePress(event: TouchEvent | MouseEvent) {
  const { clientX, clientY } = 'touches' in event ? event.touches[0]! : event
  pressed = { x: clientX, y: clientY }
}

/** A page that the phone draws itself has come: it doesn't tell where it is tapped. */
export const missPresses = () => void (pressed = SOMEWHERE)

/** A whole page, or the place of the finger. */
const styleOf = (press: typeof SOMEWHERE) =>
  press === SOMEWHERE ? { left: '50%', top: '50%', transform: 'scale(20)' } : { left: `${press.x}px`, top: `${press.y}px` }

/**
 * Something else comes to lie where the finger was: an impatient second tap doesn't count there.
 * Sheets, pages and shared lists call it by themselves.
 */
export function restTaps() {
  if (pressed) restingSpot.value = { id: ++count, page: topPage(), style: styleOf(pressed) }
}

/** Call it at the tap that begins some work, and what it gives at the end: the same tap doesn't begin it once more. */
export function noteTap() {
  const begun = pressed
  return () => begun && Math.hypot(pressed!.x - begun.x, pressed!.y - begun.y) < NEAR && restTaps()
}

/** The list without these rows; those that move up are safe from the tap that took them away. */
export function without<Row>(rows: Row[], isGone: (row: Row, index: number) => boolean) {
  restTaps()
  return rows.filter((row, index) => !isGone(row, index))
}
