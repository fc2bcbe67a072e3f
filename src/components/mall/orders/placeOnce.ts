import type { ApiResponse } from '@/api/endpoint'
import { sendOrFind } from '@/api/lostAnswers'
import { announce } from '@/composables/records/useChanges'
import type { BoughtGoods } from '@/mall/endpoints/cart'
import type { BuyerOrder, OrderPreview } from '@/mall/endpoints/orders'
import { centsOf } from '@/utils/money'
import { nowSeconds, secondsOf } from '@/utils/time'

declare module '@/composables/records/useChanges' {
  interface Topics {
    /** Goods have gone from the cart into an order. */
    cart: true
  }
}

type Goods = BoughtGoods | null | undefined

/** What lists tell of an order. */
export type Listed = Pick<BuyerOrder, 'order_id' | 'pay_price' | '_add_time'> & { goods: Goods[] }

const specOf = (goods: Goods) => goods?.attrInfo?.unique ?? goods?.store_name
const specsOf = (goods: Goods[]) => goods.map(specOf).sort().join()

/** The servers' clock is known to the second. */
const SLACK = 2

/** Places an order. When the answer gets lost, the order is looked for among the `newest` that wait for their payment. */
export async function placeOnce(
  { cartInfo, pay_price }: OrderPreview,
  place: () => Promise<ApiResponse<{ order_id: string }>>,
  newest: () => Promise<Listed[]>,
) {
  const begun = nowSeconds() - SLACK
  const specs = specsOf(cartInfo.map(({ productInfo }) => productInfo))
  const isIt = (listed: Listed) =>
    secondsOf(listed._add_time) >= begun && centsOf(listed.pay_price) === centsOf(pay_price) && specsOf(listed.goods) === specs

  async function find() {
    const found = (await newest()).find(isIt)
    return found && { code: 200, message: '', result: { order_id: found.order_id } }
  }
  const placed = await sendOrFind(place, find, { isSure: true })
  announce('cart')
  return placed
}
