export interface Random {
  /** A whole number from `min` to `max`, both included. */
  int(min: number, max: number): number
  /** True in `share` of all cases. */
  chance(share: number): boolean
  pick<Item>(items: readonly Item[]): Item
  /** `count` different items, in the order of `items`. */
  some<Item>(items: readonly Item[], count: number): Item[]
}

/** The same name gives the same numbers at every start (mulberry32). */
export function seededRandom(name: string): Random {
  let state = [...name].reduce((sum, letter) => Math.imul(sum, 31) + letter.charCodeAt(0), 7)

  function next() {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  const int = (min: number, max: number) => min + Math.floor(next() * (max - min + 1))

  return {
    int,
    chance: (share) => next() < share,
    pick: (items) => items[int(0, items.length - 1)]!,
    some(items, count) {
      const left = [...items.entries()]
      const taken = Array.from({ length: Math.min(count, left.length) }, () => left.splice(int(0, left.length - 1), 1))
      return taken
        .flat()
        .sort(([one], [other]) => one - other)
        .map(([, item]) => item)
    },
  }
}
