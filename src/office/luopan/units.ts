const WAN = 10_000

/** Yuan to whole 万: 125,000 → 13. */
export const inWan = (yuan: number | string) => Math.round(Number(yuan) / WAN)

/** 300 → "300", 25,000 → "2.5万" */
export const countText = (count: number) => (count < WAN ? String(Math.round(count)) : `${(count / WAN).toFixed(1)}万`)
