import { computed, reactive, ref } from 'vue'
import { takeFailure } from '@/api/failure'
import { byShop } from '@/components/mall/orders/byShop'
import { whenChanged } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { mall } from '@/mall/api'
import { countCart } from '@/mall/cart'
import type { CartLine } from '@/mall/endpoints/cart'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { centsOf, yuanOf } from '@/utils/money'
import { sumOf } from '@/utils/sumOf'

export const totalOf = (lines: Pick<CartLine, 'truePrice' | 'cart_num'>[]) =>
  yuanOf(sumOf(lines, ({ truePrice, cart_num }) => centsOf(truePrice) * cart_num))

/** The cart as it stands at the server, with what the buyer has ticked. */
export function useCart() {
  const valid = ref<CartLine[]>([])
  const invalid = ref<CartLine[]>([])
  const ticked = ref(new Set<number>())
  /** Numbers that the server doesn't have yet, by the line; the newest is sent once the one before has been answered. */
  const wanted = new Map<number, number>()
  /** What stood there before. */
  const before = new Map<number, number>()
  let writing = Promise.resolve()

  const record = useRecord(
    async () => (await mall.cart.getCartList()).result ?? { valid: [], invalid: [] },
    (cart) => {
      valid.value = (cart.valid ?? []).map((line) => ({ ...line, cart_num: wanted.get(line.id) ?? line.cart_num }))
      invalid.value = cart.invalid ?? []
      const ids = new Set(valid.value.map(({ id }) => id))
      ticked.value = new Set([...ticked.value].filter((id) => ids.has(id)))
    },
  )

  // What was just ordered is not there to be ordered again.
  whenChanged('cart', () => record.load())

  const chosen = computed(() => valid.value.filter(({ id }) => ticked.value.has(id)))

  const show = (id: number, cart_num: number) =>
    void (valid.value = valid.value.map((line) => (line.id === id ? { ...line, cart_num } : line)))

  async function write(id: number) {
    const cartNum = wanted.get(id)
    if (cartNum === undefined) return
    let isRefused = false
    try {
      await mall.cart.postCartNum({ id, cartNum })
      before.set(id, cartNum)
    } catch (error) {
      toast(takeFailure(error).message)
      isRefused = true
    }
    if (wanted.get(id) !== cartNum) return
    wanted.delete(id)
    if (isRefused) show(id, before.get(id)!)
    // A list that was asked for before may hold the old number.
    if (isRefused || record.loading) await record.renew()
  }

  function setNumber(line: CartLine, count: number) {
    if (!wanted.has(line.id)) before.set(line.id, line.cart_num)
    show(line.id, count)
    wanted.set(line.id, count)
    writing = writing.then(() => write(line.id))
  }

  /** Goes with its number: the old one may be too many of the new spec. */
  async function setSpec({ id }: CartLine, uniqueId: string, cartNum: number) {
    await writing
    try {
      await withLoading('', () => mall.cart.postCartSpec({ id, uniqueId, cartNum }))
    } finally {
      await record.renew()
    }
    countCart()
  }

  const isTicked = (lines: CartLine[]) => lines.length > 0 && lines.every(({ id }) => ticked.value.has(id))

  /** Ticks them all, or none of them if all are. */
  function tick(lines: CartLine[]) {
    const ids = lines.map(({ id }) => id)
    const others = [...ticked.value].filter((id) => !ids.includes(id))
    ticked.value = new Set(isTicked(lines) ? others : [...others, ...ids])
  }

  async function remove(ids: number[]) {
    await mall.cart.postCartDel({ ids })
    await record.renew()
    countCart()
  }

  return reactive({
    record,
    valid,
    invalid,
    chosen,
    shops: computed(() => byShop(valid.value)),
    total: computed(() => totalOf(chosen.value)),
    setNumber,
    setSpec,
    isTicked,
    tick,
    remove,
    /** Resolves once the server knows all numbers. */
    settled: () => writing,
  })
}
