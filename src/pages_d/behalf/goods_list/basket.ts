import { computed, reactive, ref } from 'vue'
import { mostOf, specIn, type Choice } from '@/components/mall/goods/choice'
import type { BoughtGoods } from '@/mall/endpoints/cart'
import type { Price } from '@/mall/endpoints/goods'
import { without } from '@/utils/taps'

declare module '@/composables/useChanges' {
  interface Topics {
    /** The administrator has placed an order for a customer. */
    behalfOrders: true
  }
}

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
  return spec && {
    product_id: goods.id,
    unique: spec.unique,
    cart_num: count,
    most: mostOf(choice),
    price: spec.price,
    shown: { image: spec.image || goods.image, store_name: goods.store_name, attrInfo: { ...spec, suk: values.join(',') } },
  }
}

/** What a customer takes, spec by spec. */
export function useBasket() {
  const rows = ref<Taken[]>([])
  const countOf = (some: Taken[]) => some.reduce((sum, { cart_num }) => sum + cart_num, 0)

  return reactive({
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
}

export type Basket = ReturnType<typeof useBasket>
