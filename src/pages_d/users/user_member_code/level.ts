import type { BuyerLevel } from '@/mall/endpoints/buyer'

/** "#abc" at half strength: "rgba(170,187,204, 0.5)"; what is no such colour stays. */
export function faded(colour: string, opacity: number) {
  const text = colour.toLowerCase()
  const [, digits] = /^#([0-9a-f]{3}|[0-9a-f]{6})$/.exec(text) ?? []
  if (!digits) return text
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits
  return `rgba(${full
    .match(/../g)!
    .map((pair) => parseInt(pair, 16))
    .join(',')}, ${opacity})`
}

/** The buyer's level with the next one, and how far the way there has been gone. */
export function standing(levels: BuyerLevel[], grade: number | undefined) {
  const place = levels.findIndex((level) => level.grade === grade)
  if (place < 0) return
  const [level, next] = [levels[place]!, levels[place + 1]]
  const missing = level.lack_exp_num
  const share = next ? ((next.exp_num - missing) / next.exp_num) * 100 : 100
  return { level, next, missing, share }
}
