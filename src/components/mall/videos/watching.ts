/** Which of the videos, each as high as the screen, the list has come to rest on. */
export const placeAt = (offset: number, height: number) => Math.round(offset / height)

/** 01:05. */
export function clock(seconds: number) {
  const whole = seconds < 60 ? Math.round(seconds) : Math.floor(seconds)
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

export const isLastSecond = (time: number, duration: number) => Math.round(time) === Math.round(duration) - 1

/** Where on a bar as wide as the screen a finger is, from 0 to 1. */
export const partAt = (x: number, width: number) => Math.min(Math.max(x / width, 0), 1)
