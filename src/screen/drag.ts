import { followMouse } from '@/platform/mouse'

/** Where a finger, or the mouse, is on the page, in px. */
export interface DragPoint {
  x: number
  y: number
}

interface Drag {
  start(point: DragPoint, byMouse: boolean): void
  move(point: DragPoint): void
  end(): void
  /** The system has taken the finger away, as a call does; without this it counts as the end. */
  cancel?(): void
}

/** A browser repeats a tap as a mouse press within this time. */
const ECHO_MS = 1000

const pointOf = ({ pageX, pageY }: { pageX: number; pageY: number }): DragPoint => ({ x: pageX, y: pageY })

/**
 * Listeners for `v-on` that follow a finger, or the mouse, from the element on.
 * The element needs `@touchmove.stop.prevent` too, or the page scrolls along.
 */
export function dragListeners({ start, move, end, cancel = end }: Drag) {
  let touchedAt = 0

  const lift = (then: () => void) => () => {
    touchedAt = Date.now()
    then()
  }

  return {
    touchstart: (event: TouchEvent) => start(pointOf(event.touches[0]!), false),
    touchmove: (event: TouchEvent) => move(pointOf(event.touches[0]!)),
    touchend: lift(end),
    touchcancel: lift(cancel),

    mousedown(event: MouseEvent) {
      if (Date.now() - touchedAt < ECHO_MS) return
      if (followMouse((moved) => move(pointOf(moved)), end)) start(pointOf(event), true)
    },
  }
}
