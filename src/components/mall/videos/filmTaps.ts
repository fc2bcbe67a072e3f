import { countTaps, newTilt } from './watching'

/** One tap on a video, or two, which show a heart where they were. Gives what ends that. */
export function followTaps(root: HTMLElement, { once, twice }: { once: () => void; twice: () => void }) {
  const heart = root.querySelector<HTMLElement>('.beat')!

  function beat({ clientX, clientY }: MouseEvent) {
    const { left, top } = root.getBoundingClientRect()
    Object.assign(heart.style, { left: `${clientX - left}px`, top: `${clientY - top}px`, animation: 'none' })
    heart.style.setProperty('--angle', `${newTilt()}deg`)
    // It begins anew only once it has been drawn without.
    void heart.offsetWidth
    heart.style.animation = ''
    heart.dataset.on = '1'
  }

  const taps = countTaps<MouseEvent>({
    once,
    again(event) {
      beat(event)
      twice()
    },
  })
  root.querySelector('.places')!.addEventListener('click', (event) => {
    if (!(event.target as Element).closest('.over')) taps.tap(event as MouseEvent)
  })

  return taps.stop
}
