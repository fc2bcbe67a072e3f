/** Draws a little; gives whether there is more to draw. */
type Draw = () => boolean

const PAUSE_MS = 32
const waiting = new Set<Draw>()
let busy = false

function next() {
  const [draw] = waiting
  busy = Boolean(draw)
  if (!draw) return
  if (!draw()) waiting.delete(draw)
  setTimeout(next, PAUSE_MS)
}

/** Much to draw goes to the screen bit by bit, one thing after the other, so that it never holds up a scroll. */
export function drawGradually(draw: Draw) {
  waiting.add(draw)
  if (!busy) setTimeout(next, PAUSE_MS)
  busy = true
}

/** What has been passed by holds up nothing that is in sight. */
export const stopDrawing = (draw: Draw) => void waiting.delete(draw)
