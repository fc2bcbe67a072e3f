export type TabName = 'cIndex' | 'goods_cate' | 'order_addcart' | 'user'

/** In the order in which they are looked for: an address that names two opens the first. */
const words: [word: string, tab: TabName][] = [
  ['cate', 'goods_cate'],
  ['index', 'cIndex'],
  ['cart', 'order_addcart'],
  ['user', 'user'],
]

/** The tab that an address of the mall names; the home when it names none. */
export const tabOf = (pageTo: string): TabName => words.find(([word]) => pageTo.includes(word))?.[1] ?? 'cIndex'

/** What the shell calls each time that a tab is shown; may resolve to whether it stands as at the server. */
export interface Tab {
  onShow_parent(): unknown
}
