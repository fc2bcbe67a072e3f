type Timer = ReturnType<typeof setTimeout>

interface Players {
  /** The player of a place, or nothing where none is. */
  at(index: number): UniApp.VideoContext | undefined
  /** All but this one are silent. */
  hear(index: number): void
  /** An iPhone's player takes its first order at once. */
  isIos: boolean
}

/**
 * The phone's own players. One that hasn't played yet shows no picture, so the next video has played, unheard, before
 * it is seen; the last one slides away while it plays, and then goes back to its start.
 */
export function openPlayers({ at, hear, isIos }: Players) {
  let current = -1
  const steps: Timer[] = []

  const stop = () => steps.splice(0).forEach(clearTimeout)
  const later = (ms: number, step: () => void) => steps.push(setTimeout(step, ms))

  function rewind(index: number) {
    at(index)?.seek(0)
    at(index)?.pause()
  }

  return {
    turn(index: number, before: number) {
      stop()
      current = index
      later(20, () => at(index + 1)?.play())
      if (!isIos) {
        later(100, () => {
          at(index)?.pause()
          at(index)?.play()
        })
      }
      later(300, () => hear(index))
      later(500, () => rewind(before))
      later(1520, () => rewind(index + 1))
    },

    play: () => at(current)?.play(),

    /** Those beside the open one may just be getting ready. */
    pause() {
      stop()
      at(current)?.pause()
      rewind(current - 1)
      rewind(current + 1)
      hear(current)
    },

    stop,
    seek: (seconds: number) => at(current)?.seek(seconds),
  }
}
