/** Yuan, without the tails that sums of fractions grow. */
export const toCents = (yuan: number) => Math.round(yuan * 100) / 100

/** "28.80", as the mall's server writes sums. */
export const moneyText = (yuan: number) => toCents(yuan).toFixed(2)

export const sumOf = <Item>(items: Item[], value: (item: Item) => number) => toCents(items.reduce((sum, item) => sum + value(item), 0))
