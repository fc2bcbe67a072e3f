/** Seconds. */
export const hour = 3600
export const day = 24 * hour

export const unixNow = () => Math.floor(Date.now() / 1000)

/** "2025-03-08 09:30:00" on the platform's clock, eight hours ahead of the world's. */
export const clockText = (time: number) => new Date((time + 8 * hour) * 1000).toISOString().slice(0, 19).replace('T', ' ')

/** The first second of a month, so many months ago, on the platform's clock. */
export function monthStart(monthsAgo: number) {
  const [year = 0, month = 0] = clockText(unixNow()).split('-').map(Number)
  return Date.UTC(year, month - 1 - monthsAgo) / 1000 - 8 * hour
}

/** Counts the days on the platform's clock. */
export const dayNumber = (time: number) => Math.floor((time + 8 * hour) / day)

export const dayOf = (time: number) => clockText(time).slice(0, 10)
