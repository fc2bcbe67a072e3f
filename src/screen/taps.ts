import { shallowRef } from 'vue'
import { pause } from '@/utils/time'
import { topPage } from './hosts'

const REST_MS = 500

/** The place that takes no taps for a moment, on its page. */
export const restingSpot = shallowRef<{
  id: number
  page: unknown
  style: Partial<Record<'left' | 'top' | 'transform' | 'animationDuration', string>>
}>()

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
 * Something else comes to lie where the finger was: an impatient second tap doesn't count there. Resolves when taps
 * count again. Sheets, pages and shared lists call it by themselves.
 */
export function restTaps(ms = REST_MS) {
  if (pressed) restingSpot.value = { id: ++count, page: topPage(), style: { ...styleOf(pressed), animationDuration: `${ms}ms` } }
  return pause(ms)
}

/** Call it at the tap that begins some work, and what it gives at the end: the same tap doesn't begin it once more. */
export function noteTap() {
  const begun = pressed
  return (ms = REST_MS) => void (begun && Math.hypot(pressed!.x - begun.x, pressed!.y - begun.y) < NEAR && restTaps(ms))
}

/** Lets a tap through, and none of those that follow within `ms`, on whichever of its controls. */
export function tapGate(ms = REST_MS) {
  let isResting = false
  return () => {
    if (isResting) return false
    isResting = true
    restTaps(ms).then(() => (isResting = false))
    return true
  }
}

/** The list without these rows; those that move up are safe from the tap that took them away. */
export function without<Row>(rows: Row[], isGone: (row: Row, index: number) => boolean) {
  restTaps()
  return rows.filter((row, index) => !isGone(row, index))
}
