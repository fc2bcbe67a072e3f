/** Draws a little; gives whether there is more to draw. */
type Draw = () => boolean

const PAUSE_MS = 32
const waiting: Draw[] = []

function next() {
  if (!waiting[0]!()) waiting.shift()
  if (waiting.length) setTimeout(next, PAUSE_MS)
}

/** Much to draw goes to the screen bit by bit, one thing after the other, so that it never holds up a scroll. */
export function drawGradually(draw: Draw) {
  if (waiting.push(draw) === 1) setTimeout(next, PAUSE_MS)
}
