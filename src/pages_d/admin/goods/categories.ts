import type { SoldCategory } from '@/mall/endpoints/soldGoods'

const childrenOf = ({ children }: SoldCategory) => children ?? []

/** The way down the tree to a category; empty when it isn't there. */
function lineTo(tree: SoldCategory[], id: number): SoldCategory[] {
  for (const category of tree) {
    if (category.id === id) return [category]
    const below = lineTo(childrenOf(category), id)
    if (below.length) return [category, ...below]
  }
  return []
}

const withAllBelow = (category: SoldCategory): number[] => [category.id, ...childrenOf(category).flatMap(withAllBelow)]

/**
 * Ticks a category together with those above it. One that was ticked goes with all below it, and with those above
 * it that have nothing else ticked.
 */
export function toggled(tree: SoldCategory[], ticked: number[], id: number) {
  const line = lineTo(tree, id)
  if (!ticked.includes(id)) return [...new Set([...ticked, ...line.map((category) => category.id)])]
  const gone = new Set(line.slice(-1).flatMap(withAllBelow))
  for (const above of line.slice(0, -1).reverse()) {
    if (childrenOf(above).some((child) => ticked.includes(child.id) && !gone.has(child.id))) break
    gone.add(above.id)
  }
  return ticked.filter((each) => !gone.has(each))
}
