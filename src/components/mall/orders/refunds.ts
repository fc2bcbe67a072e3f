import type { OrderGoods, OrderRecord, OrderRefund } from '@/mall/endpoints/orders'
import { sumOf } from '@/utils/sumOf'

/** How far an after-sale has come. */
export const REFUSED = 3
export const REFUNDED = 6
type Stage = Pick<OrderRefund, 'refund_type'>

/** Neither refused nor refunded yet. */
export const isUnderWay = ({ refund_type }: Stage) => ![REFUSED, REFUNDED].includes(refund_type)
const isRefunded = ({ refund_type }: Stage) => refund_type === REFUNDED

/** Pieces that have neither gone back nor are about to. */
export const returnable = ({ is_gift, cart_num, refund_num }: OrderGoods) => (is_gift ? 0 : Math.max(cart_num - (refund_num || 0), 0))

/** All of it has gone back. */
export const isRefundedWhole = ({ cartInfo, refund }: Pick<OrderRecord, 'cartInfo' | 'refund'>) =>
  Boolean(refund?.some(isRefunded)) && !refund!.some(isUnderWay) && !cartInfo?.some(returnable)

/** What an after-sale is about: "防噪耳塞 x2、钢卷尺 x1". */
export function returnedGoods({ cartInfo }: OrderRefund, order: Pick<OrderRecord, 'cartInfo'>) {
  const nameOf = (id?: number) => order.cartInfo?.find(({ cart_id }) => cart_id === id)?.productInfo?.store_name
  return (cartInfo ?? [])
    .filter(({ cart_id }) => nameOf(cart_id))
    .map(({ cart_id, cart_num }) => `${nameOf(cart_id)} x${cart_num}`)
    .join('、')
}

/** How many pieces of the goods have gone back, and how many are about to: "1件已退款，2件退款中". */
export function returnNote({ cart_id, refund_num = 0 }: OrderGoods, refunds: OrderRefund[] | null = []) {
  const done = (refunds ?? []).filter(isRefunded)
  const isOver = done.length > 0 && !refunds?.some(isUnderWay)
  const piecesIn = ({ cartInfo }: OrderRefund) => cartInfo?.find((goods) => goods.cart_id === cart_id)?.cart_num
  const back = isOver ? refund_num : sumOf(done, piecesIn)
  return [back > 0 && `${back}件已退款`, refund_num > back && `${refund_num - back}件退款中`].filter(Boolean).join('，')
}

/** What follows an order's state while some or all of it goes back, and once some of it has. */
export function refundNote({ refund, is_all_refund }: { refund?: Stage[] | null; is_all_refund: unknown }) {
  if (refund?.some(isUnderWay)) return is_all_refund ? '，退款中' : '，部分退款中'
  return refund?.some(isRefunded) ? '，部分已退款' : ''
}
