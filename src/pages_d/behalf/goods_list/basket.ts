import { onLoad, onUnload } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { mostOf, specIn, type Choice } from '@/components/mall/goods/choice'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import type { BehalfOrder } from '@/mall/endpoints/behalf'
import type { BoughtGoods } from '@/mall/endpoints/cart'
import type { Price } from '@/mall/endpoints/goods'
import { without } from '@/screen/taps'
import { keepTyped, presentUser } from '@/storage/user'
import { sumOf } from '@/utils/sumOf'

export interface Taken {
  product_id: number
  unique: string
  cart_num: number
  most: number
  price: Price
  shown: Partial<BoughtGoods>
}

export function takenOf(choice: Choice): Taken | undefined {
  const { goods, count, values } = choice
  const spec = specIn(choice)
  return (
    spec && {
      product_id: goods.id,
      unique: spec.unique,
      cart_num: count,
      most: mostOf(choice),
      price: spec.price,
      shown: { image: spec.image || goods.image, store_name: goods.store_name, attrInfo: { ...spec, suk: values.join(',') } },
    }
  )
}

/** Those on open pages, by their customers. */
const open = new Map<number, { rows: Taken[] }>()

/** Under this name a basket waits while its page is closed. */
const nameOf = (uid: number) => `pages_d/behalf/goods_list/index ${uid}`

/** What a customer takes, spec by spec. */
export function useBasket(uid: () => number) {
  const rows = ref<Taken[]>([])
  const countOf = (some: Taken[]) => sumOf(some, ({ cart_num }) => cart_num)
  const { takeBack } = useUnsaved(
    () => nameOf(uid()),
    () => (rows.value.length ? rows.value : undefined),
  )

  const basket = reactive({
    rows,
    count: computed(() => countOf(rows.value)),
    countOf: (product_id: number) => countOf(rows.value.filter((row) => row.product_id === product_id)),
    add(taken: Taken) {
      const before = rows.value.find(({ unique }) => unique === taken.unique)
      if (before) before.cart_num = Math.min(before.cart_num + taken.cart_num, taken.most)
      else rows.value.push(taken)
    },
    remove: (unique: string) => void (rows.value = without(rows.value, (row) => row.unique === unique)),
  })
  onLoad(() => {
    const kept = takeBack()
    // Who has no account is somebody else each time.
    if (kept && uid()) rows.value = kept
    open.set(uid(), basket)
  })
  onUnload(() => open.delete(uid()))
  return basket
}

export type Basket = ReturnType<typeof useBasket>

/** What has been ordered is no longer in the basket, be it on its page or waiting. */
export function takeOrdered({ uid, goods }: Pick<BehalfOrder, 'uid' | 'goods'>) {
  const orderedOf = (unique: string) => goods.find((each) => each.unique === unique)?.cart_num ?? 0
  const rest = (rows: Taken[]) =>
    rows.map((row) => ({ ...row, cart_num: row.cart_num - orderedOf(row.unique) })).filter(({ cart_num }) => cart_num > 0)

  const basket = open.get(uid)
  if (basket) basket.rows = rest(basket.rows)
  const { begun, typed } = presentUser()
  for (const kept of [begun, typed]) {
    if (kept.has(nameOf(uid))) kept.set(nameOf(uid), rest(kept.get(nameOf(uid)) as Taken[]))
  }
  keepTyped()
}
