/** Some browsers make the page smaller for the keyboard; here it is what covers the page that counts. */
export function followKeyboard(listener: (height: number) => void) {
  const view = window.visualViewport
  if (!view) return () => {}
  const hear = () => listener(Math.max(0, Math.round(innerHeight - view.height * view.scale)))
  view.addEventListener('resize', hear)
  return () => view.removeEventListener('resize', hear)
}
