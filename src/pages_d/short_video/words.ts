/** The feeds, by what comes first in them. */
export const orders = [{ name: '推荐' }, { name: '最新' }]

/** The entries of the bar at the bottom: parts of the mall's shell. */
export const ways = [
  { label: '首页', icon: 'home', part: 'index' },
  { label: '购物车', icon: 'cart', part: 'cart' },
  { label: '我的', icon: 'person', part: 'user' },
] as const

/** Longer words fold. */
const SHORT = 36
export const isLong = (words: string) => words.length > SHORT + 4
export const fold = (words: string) => `${words.slice(0, SHORT)}…`
