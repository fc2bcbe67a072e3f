import { computed, reactive, ref } from 'vue'
import { useSelection } from '@/composables/useSelection'
import type { OrderGoods } from '@/mall/endpoints/orders'

export type Piece = OrderGoods & { cart_id: number }

/** Goods of an order, some of which go their own way: what is ticked, and how many of it. All that is left, at first. */
export function usePieces(rows: () => Piece[], leftOf: (goods: Piece) => number) {
  const counts = ref<Record<number, number>>({})
  const selection = useSelection(rows, ({ cart_id }) => cart_id)
  const countOf = (goods: Piece) => Math.min(counts.value[goods.cart_id] ?? Infinity, leftOf(goods))

  return reactive({
    rows: computed(rows),
    selection,
    leftOf,
    countOf,
    count: (goods: Piece, pieces: number) => void (counts.value = { ...counts.value, [goods.cart_id]: pieces }),
    chosen: computed(() => selection.chosen.map((goods) => ({ cart_id: goods.cart_id, cart_num: countOf(goods) }))),
  })
}

export type Pieces = ReturnType<typeof usePieces>
