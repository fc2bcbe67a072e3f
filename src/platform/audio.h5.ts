export function playSound(url: string, ended: () => void) {
  const player = new Audio(url)
  player.onended = ended
  player.onerror = ended
  // Stopping it before it has begun is no failure.
  player.play().catch(() => {})
  return () => {
    player.onended = player.onerror = null
    player.pause()
  }
}
