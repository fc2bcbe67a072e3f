export function followMouse(move: (event: MouseEvent) => void, release: () => void) {
  document.addEventListener('mousemove', move)
  const end = () => {
    document.removeEventListener('mousemove', move)
    release()
  }
  document.addEventListener('mouseup', end, { once: true })
  return true
}
