/** Lets a tap through, and none of those that follow within `ms`. */
export function tapGate(ms: number) {
  let last = -Infinity
  return () => {
    const now = Date.now()
    if (now - last < ms) return false
    last = now
    return true
  }
}
