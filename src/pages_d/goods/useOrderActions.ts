import { needResult } from '@/api/answers'
import { bookService } from '@/components/mall/reservations/bookService'
import { useTask } from '@/composables/actions/useTask'
import { mall } from '@/mall/api'
import type { BuyerOrder, BuyerOrderDetail } from '@/mall/endpoints/orders'
import { openPage } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import type { ActionName } from './orderActions'

type Order = Pick<BuyerOrder, 'id' | 'order_id' | 'cartInfo'> &
  Partial<Pick<BuyerOrderDetail, 'store_id' | 'reservation_type' | 'storeInfo' | 'pink_id'>>

const GROUP_GOODS = 3

/** Ways on to another page, and what is done here, after a question. */
const ways: Partial<Record<ActionName, (order: Order) => unknown>> = {
  pay: ({ order_id }) => openPage('pages_d/goods/cashier/index', { order_id }),
  track: ({ order_id }) => openPage('pages_d/goods/goods_logistics/index', { orderId: order_id }),
  code: ({ order_id }) => openPage('pages_d/goods/order_details/index', { order_id }),
  invite: ({ pink_id }) => openPage('pages_d/activity/goods_details/index', { type: GROUP_GOODS, pink_id }),
  refund: ({ id, order_id, store_id }) => openPage('pages_d/goods/goods_return_list/index', { id, orderId: order_id, store_id }),
  review: ({ id, cartInfo }) =>
    openPage('pages_d/goods/goods_comment_con/index', { unique: cartInfo.find(({ is_reply }) => !is_reply)?.unique, uni: id }),
}

interface Change {
  question: Parameters<typeof confirm>[0]
  send: (order_id: string) => Promise<unknown>
  done: string
}

const changes: Partial<Record<ActionName, Change>> = {
  cancel: {
    question: { content: '确定取消这个订单吗？', confirmText: '取消订单', cancelText: '再想想' },
    send: (order_id) => mall.orders.postOrderCancel({ order_id }),
    done: '订单已取消',
  },
  remove: {
    question: { content: '确定删除该订单?', confirmText: '删除' },
    send: (order_id) => mall.orders.delOrder({ order_id }),
    done: '订单已删除',
  },
  receive: {
    question: { content: '请在收到货物后确认，确认收货吗？', confirmText: '确认收货' },
    send: (order_id) => mall.orders.postOrderReceive({ order_id }),
    done: '已确认收货',
  },
}

/** Carries out what the buyer taps on an order; `changed` hears what has been done to it, if its page is still on top. */
export function useOrderActions(changed: (order: Order, action: ActionName) => void) {
  async function buyAgain({ order_id }: Order) {
    const { cartId } = needResult(await withLoading('', () => mall.orders.postOrderAgain({ order_id })))
    return () => openPage('pages_d/goods/order_confirm/index', { new: 1, cartId })
  }

  async function change(action: ActionName, order: Order) {
    const { question, send, done } = changes[action]!
    if (!(await confirm(question))) return
    await withLoading('', () => send(order.order_id))
    toast(done)
    return () => changed(order, action)
  }

  const book = ({ id: oid, cartInfo, store_id = 0, reservation_type = 1, storeInfo }: Order) =>
    bookService({ oid, product_id: cartInfo[0]!.product_id, reservation_type, store_id, store_name: storeInfo?.name || '商城自营' })

  const { run } = useTask(async (action: ActionName, order: Order) => {
    if (action === 'again') return buyAgain(order)
    if (action === 'book') return book(order)
    return changes[action] ? change(action, order) : () => ways[action]?.(order)
  })
  return run
}
