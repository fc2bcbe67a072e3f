const NEXT_MS = 500
/** A second tap within this time belongs to the first. */
const TAP_MS = 200
const MOST_TILTED = 40
/** A finger that moves further, in px, doesn't tap. */
const TAP_REACH = 8

type Timer = ReturnType<typeof setTimeout>

/** What shows the videos of a feed, wherever it is drawn. */
export interface Stage {
  /** Whether there is a video at this place. */
  has(index: number): boolean
  /** Another one is open from now on. */
  turn(index: number, before: number): void
  /** For the open one. */
  play(): void
  pause(): void
  slideTo(index: number): void
  /** Each video leads on to the next one by itself. */
  isOnward(): boolean
  /** A finger is on the list, or winds the video. */
  isHeld(): boolean
}

/** Which video of a feed is open, and whether it plays. */
export function watchVideos(stage: Stage) {
  let current = -1
  let isPaused = false
  let isShown = true
  let next: Timer | undefined

  function follow() {
    clearTimeout(next)
    next = undefined
    if (isShown && !isPaused) stage.play()
    else stage.pause()
  }

  function resume() {
    isPaused = false
    follow()
  }

  function pause() {
    isPaused = true
    follow()
  }

  function goOn() {
    next = undefined
    if (stage.isOnward() && !stage.isHeld()) stage.slideTo(current + 1)
  }

  return {
    current: () => current,
    isPaused: () => isPaused,

    /** The list has come to rest there. */
    turn(index: number) {
      if (index === current || !stage.has(index)) return
      const before = current
      current = index
      stage.turn(index, before)
      resume()
    },

    resume,
    pause,
    /** The player has stopped, and nobody here has told it to: a call does that. */
    stopped() {
      if (isShown && !isPaused && current >= 0) pause()
    },

    /** The page has come into sight, or gone out of it; what the user has paused goes on, too. */
    show(shown: boolean) {
      isShown = shown
      if (current < 0) return
      if (shown) resume()
      else follow()
    },

    /** The feed is another one: nothing is open until the list rests on one of its videos. */
    clear() {
      clearTimeout(next)
      current = -1
    },

    /** The open video is so far, in seconds. */
    follow(time: number, duration: number) {
      const isDue = stage.isOnward() && !isPaused && stage.has(current + 1) && isLastSecond(time, duration)
      if (isDue) next ??= setTimeout(goOn, NEXT_MS)
    },
  }
}

/** Tells one tap from several in a row, each of which but the first is told at once. */
export function countTaps<Place>(taps: { once: () => void; again: (place: Place) => void }) {
  let waiting: Timer | undefined

  return {
    tap(place: Place) {
      const isFurther = waiting !== undefined
      clearTimeout(waiting)
      waiting = setTimeout(() => {
        waiting = undefined
        if (!isFurther) taps.once()
      }, TAP_MS)
      if (isFurther) taps.again(place)
    },
    stop: () => clearTimeout(waiting),
  }
}

/** How the heart of a double tap stands, in degrees. */
export const newTilt = () => Math.floor(Math.random() * (2 * MOST_TILTED + 1)) - MOST_TILTED

/** Which of the videos, each as high as the screen, the list has come to rest on. */
export const placeAt = (offset: number, height: number) => Math.round(offset / height)

/** Whether a finger that came down at the first height and left at the second wants to see the next video. */
export const isSwipeOn = (from: number, to: number) => from - to > TAP_REACH

/** 01:05. */
export function clock(seconds: number) {
  const whole = seconds < 60 ? Math.round(seconds) : Math.floor(seconds)
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

export const isLastSecond = (time: number, duration: number) => Math.round(time) === Math.round(duration) - 1

/** Where on a bar as wide as the screen a finger is, from 0 to 1. */
export const partAt = (x: number, width: number) => Math.min(Math.max(x / width, 0), 1)
