/** A second tap within this time belongs to the first. */
const TAP_MS = 200
const MOST_TILTED = 40

/** Tells one tap on a video from two, which show a heart where they were. Gives what ends that. */
export function followTaps(root: HTMLElement, taps: { once: () => void; twice: () => void }) {
  const heart = root.querySelector<HTMLElement>('.beat')!
  let waiting: ReturnType<typeof setTimeout> | undefined

  function beat({ clientX, clientY }: MouseEvent) {
    const { left, top } = root.getBoundingClientRect()
    const angle = Math.floor(Math.random() * (2 * MOST_TILTED + 1)) - MOST_TILTED
    Object.assign(heart.style, { left: `${clientX - left}px`, top: `${clientY - top}px`, animation: 'none' })
    heart.style.setProperty('--angle', `${angle}deg`)
    // It begins anew only once it has been drawn without.
    void heart.offsetWidth
    heart.style.animation = ''
    heart.dataset.on = '1'
  }

  root.querySelector('.places')!.addEventListener('click', (event) => {
    if ((event.target as Element).closest('.over')) return
    const isFurther = waiting !== undefined
    clearTimeout(waiting)
    waiting = setTimeout(() => {
      waiting = undefined
      if (!isFurther) taps.once()
    }, TAP_MS)
    if (!isFurther) return
    beat(event as MouseEvent)
    taps.twice()
  })

  return () => clearTimeout(waiting)
}
