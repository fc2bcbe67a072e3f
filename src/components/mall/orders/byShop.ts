import type { CartLine } from '@/mall/endpoints/cart'

const OWN_SHOP = '商城自营'

/** Lines of a cart, those of a store together, in the order in which the stores come first. */
export function byShop<Line extends CartLine>(lines: Line[]) {
  const shops = new Map<number, { id: number; name: string; lines: Line[] }>()
  for (const line of lines) {
    const id = line.store_id || 0
    if (!shops.has(id)) shops.set(id, { id, name: line.shop_name || OWN_SHOP, lines: [] })
    shops.get(id)!.lines.push(line)
  }
  return [...shops.values()]
}
