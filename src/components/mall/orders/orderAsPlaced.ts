import type { BoughtGoods } from '@/mall/endpoints/cart'
import type { BuyerOrder, OrderPreview } from '@/mall/endpoints/orders'
import { centsOf } from '@/utils/money'

type Goods = BoughtGoods | null | undefined

/** What lists tell of an order. */
export type Listed = Pick<BuyerOrder, 'order_id' | 'pay_price'> & { goods: Goods[] }

const specOf = (goods: Goods) => goods?.attrInfo?.unique ?? goods?.store_name
const specsOf = (goods: Goods[]) => goods.map(specOf).sort().join()

/** Finds an order by its goods and its price, among the `newest` that wait for their payment. */
export const orderAsPlaced =
  ({ cartInfo, pay_price }: OrderPreview, newest: () => Promise<Listed[]>) =>
  async () => {
    const specs = specsOf(cartInfo.map(({ productInfo }) => productInfo))
    const isIt = (listed: Listed) => centsOf(listed.pay_price) === centsOf(pay_price) && specsOf(listed.goods) === specs
    return (await newest()).filter(isIt).map(({ order_id }) => ({ id: order_id, order_id }))
  }
