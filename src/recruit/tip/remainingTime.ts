const DAY = 86_400_000
const HOUR = 3_600_000
const MINUTE = 60_000

/** "1天2时30分" until a moment; below zero after it. */
export function remainingTime(until: number) {
  const left = until - Date.now()
  return `${Math.floor(left / DAY)}天${Math.floor((left % DAY) / HOUR)}时${Math.floor((left % HOUR) / MINUTE)}分`
}
