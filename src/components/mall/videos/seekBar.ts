import { clock, partAt } from './watching'

/** The bar that tells how far a video is, and winds it to where the finger lets go. */
export function openSeekBar(bar: HTMLElement, film: () => HTMLVideoElement | undefined, wound: () => void) {
  const times = bar.querySelector('.times')!
  let target: number | undefined

  const show = (time: number, duration: number) => bar.style.setProperty('--played', String(time / duration || 0))

  function drag({ clientX }: PointerEvent) {
    const { duration = 0 } = film() ?? {}
    if (target === undefined) return
    target = partAt(clientX, bar.clientWidth) * duration
    show(target, duration)
    times.textContent = `${clock(target)} / ${clock(duration)}`
  }

  function grab(event: PointerEvent) {
    if (!film()?.duration) return
    bar.setPointerCapture(event.pointerId)
    bar.dataset.held = '1'
    target = 0
    drag(event)
  }

  function letGo() {
    const open = film()
    if (target === undefined || !open) return
    open.currentTime = target
    target = undefined
    delete bar.dataset.held
    wound()
  }

  bar.addEventListener('pointerdown', grab)
  bar.addEventListener('pointermove', drag)
  bar.addEventListener('pointerup', letGo)
  bar.addEventListener('pointercancel', letGo)

  return {
    /** Goes on as the video does. */
    follow() {
      const open = film()
      if (target === undefined) show(open?.currentTime ?? 0, open?.duration ?? 0)
    },
    isHeld: () => target !== undefined,
  }
}
