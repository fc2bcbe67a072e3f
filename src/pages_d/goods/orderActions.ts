import { returnable } from '@/components/mall/orders/refunds'
import type { BuyerOrder, BuyerOrderDetail } from '@/mall/endpoints/orders'

export type ActionName = 'cancel' | 'pay' | 'refund' | 'track' | 'receive' | 'review' | 'again' | 'remove' | 'code' | 'book' | 'invite'

type Order = Pick<BuyerOrder, '_status' | 'delivery_type' | 'cartInfo' | 'type'> &
  Partial<Pick<BuyerOrderDetail, 'product_type' | 'reservation_type' | 'pinkStatus'>>

const UNPAID = 0
const TO_SHIP = 1
const TO_RECEIVE = 2
const TO_REVIEW = 3
const DONE = 4
const TO_WRITE_OFF = 5
const FOR_POINTS = 4

const SERVICE = 6

interface Action {
  name: ActionName
  label: string
  when: (order: Order, state: number) => boolean
  strong?: boolean
}

const GROUP_WAITS = 1
/** Friends can still join the group that the order is in. */
export const isShortOfBuyers = ({ _status, pinkStatus }: Pick<Order, '_status' | 'pinkStatus'>) =>
  pinkStatus === GROUP_WAITS && [TO_SHIP, TO_WRITE_OFF].includes(Number(_status?._type))

/** Some of it has neither gone back nor is about to. */
const canRefund = ({ type, cartInfo }: Order) => type !== FOR_POINTS && (!cartInfo?.length || cartInfo.some(returnable))

/** What the buyer may do with an order, the way on at the end. */
const actions: Action[] = [
  { name: 'cancel', label: '取消订单', when: (_, state) => state === UNPAID },
  { name: 'remove', label: '删除订单', when: (_, state) => state === DONE || state < 0 },
  {
    name: 'refund',
    label: '申请退款',
    when: (order, state) => [TO_SHIP, TO_RECEIVE, TO_REVIEW, DONE, TO_WRITE_OFF].includes(state) && canRefund(order),
  },
  {
    name: 'track',
    label: '查看物流',
    when: ({ delivery_type }, state) => [TO_RECEIVE, TO_REVIEW].includes(state) && delivery_type === 'express',
  },
  { name: 'again', label: '再次购买', when: ({ type }, state) => (state === DONE || state < 0) && type !== FOR_POINTS, strong: true },
  { name: 'code', label: '核销码', when: (_, state) => state === TO_WRITE_OFF, strong: true },
  {
    name: 'book',
    label: '去预约',
    when: ({ product_type, reservation_type }, state) =>
      state === TO_WRITE_OFF && product_type === SERVICE && reservation_type !== undefined,
    strong: true,
  },
  { name: 'receive', label: '确认收货', when: (_, state) => state === TO_RECEIVE, strong: true },
  {
    name: 'review',
    label: '评价',
    when: ({ cartInfo }, state) => state === TO_REVIEW && (cartInfo ?? []).some(({ is_reply }) => !is_reply),
    strong: true,
  },
  { name: 'invite', label: '邀请好友参团', when: isShortOfBuyers, strong: true },
  { name: 'pay', label: '立即付款', when: (_, state) => state === UNPAID, strong: true },
]

export const actionsFor = (order: Order) => actions.filter(({ when }) => when(order, Number(order._status?._type)))
