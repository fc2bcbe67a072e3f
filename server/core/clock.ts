/** Seconds. */
export const hour = 3600
export const day = 24 * hour

export const unixNow = () => Math.floor(Date.now() / 1000)

/** "2025-03-08 09:30:00" on the platform's clock. */
export const clockText = (time: number) => new Date(time * 1000).toLocaleString('sv', { timeZone: 'Asia/Shanghai' })

export const dayOf = (time: number) => clockText(time).slice(0, 10)
