import { computed, reactive, ref } from 'vue'
import { useSelection } from '@/composables/lists/useSelection'
import type { OrderGoods } from '@/mall/endpoints/orders'
import { sumOf } from '@/utils/sumOf'

export type Piece = OrderGoods & { cart_id: number }
/** What the rows show. */
export type PieceRow = Pick<Piece, 'productInfo' | 'truePrice' | 'cart_id'>

/**
 * Goods of an order, some of which go their own way: what is ticked, and how many of it. `first` says how many are
 * proposed; without it all that are left.
 */
export function usePieces<Row extends PieceRow>(rows: () => Row[], leftOf: (goods: Row) => number, first = leftOf) {
  const counts = ref<Record<number, number>>({})
  const selection = useSelection(
    () => rows().filter(leftOf),
    ({ cart_id }) => cart_id,
  )
  const countOf = (goods: Row) => Math.min(counts.value[goods.cart_id] ?? first(goods), leftOf(goods))
  const chosen = computed(() => selection.chosen.map((goods) => ({ cart_id: goods.cart_id, cart_num: countOf(goods) })))

  return reactive({
    rows: computed(rows),
    selection,
    leftOf,
    countOf,
    count: (goods: Row, pieces: number) => void (counts.value = { ...counts.value, [goods.cart_id]: pieces }),
    chosen,
    total: computed(() => sumOf(chosen.value, ({ cart_num }) => cart_num)),
    /** Forgets the choice: the goods are others now. */
    begin() {
      counts.value = {}
      selection.end()
    },
  })
}

export type Pieces<Row extends PieceRow> = ReturnType<typeof usePieces<Row>>
