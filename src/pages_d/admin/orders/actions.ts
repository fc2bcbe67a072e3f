import { isUnderWay, returnable } from '@/components/mall/orders/refunds'
import type { OrderRecord } from '@/mall/endpoints/orders'
import type { SoldOrder } from '@/mall/endpoints/soldOrders'
import { RETURN_ASKED } from './afterSaleActions'

export type OrderWork = 'remark' | 'reprice' | 'confirmPay' | 'refund' | 'agreeReturn' | 'remind' | 'ship' | 'track' | 'writeOff'

type Stage = 'unpaid' | 'toShip' | 'sent'

/** Lists and details number the same states differently. */
const listed: Record<number, Stage> = { 1: 'unpaid', 2: 'toShip', 4: 'sent' }
const detailed: Record<number, Stage> = { 0: 'unpaid', 1: 'toShip', 2: 'sent' }

const FETCHED = 2
const OF_GROUP = 3
/** Of a group: friends are still missing, or none is any more. */
const SHORT = 1
const COMPLETE = 2

type Shown = Partial<Omit<OrderRecord, '_status'>> & { supplier_id?: number }

interface Action {
  label: string
  /** As lists call it. */
  inList?: string
  when: (order: Shown, stage?: Stage) => boolean
  strong?: boolean
}

const actions: Record<OrderWork, Action> = {
  remark: { label: '订单备注', when: () => true },
  reprice: { label: '一键改价', when: (_, stage) => stage === 'unpaid' },
  confirmPay: { label: '确认付款', when: ({ status, paid }) => status === 0 && paid === 0 },
  refund: {
    label: '立即退款',
    when: ({ refund, cartInfo, paid, pay_price }) =>
      !refund?.some(isUnderWay) && (cartInfo ?? []).some(returnable) && paid === 1 && Number(pay_price) >= 0,
  },
  agreeReturn: { label: '同意退货', when: ({ refund }) => Boolean(refund?.some(({ refund_type }) => refund_type === RETURN_ASKED)) },
  remind: { label: '提醒发货', when: ({ supplier_id }, stage) => Boolean(supplier_id) && stage === 'toShip' },
  ship: {
    label: '发送货',
    when: ({ shipping_type, pinkStatus }, stage) =>
      stage === 'toShip' && shipping_type !== FETCHED && [undefined, null, COMPLETE].includes(pinkStatus),
    strong: true,
  },
  track: { label: '查看物流', when: ({ delivery_type }, stage) => stage === 'sent' && delivery_type === 'express' },
  writeOff: {
    label: '立即核销',
    inList: '订单核销',
    when: ({ shipping_type, status, paid, refund_status }) =>
      shipping_type === FETCHED && [0, 5].includes(status!) && Boolean(paid) && refund_status === 0,
    strong: true,
  },
}

const pick = (names: OrderWork[], order: Shown, stage?: Stage) =>
  names.filter((name) => actions[name].when(order, stage)).map((name) => ({ name, ...actions[name] }))

/** What those who sell may do with an order, as its card shows it. A group that the list doesn't tell of may still be short. */
export function worksInList({ _status, refund: _, pinkStatus, ...order }: SoldOrder) {
  const shown = { ...order, pinkStatus: pinkStatus ?? (order.type === OF_GROUP ? SHORT : undefined) }
  const works = pick(['remark', 'reprice', 'confirmPay', 'remind', 'ship', 'track', 'writeOff'], shown, listed[_status])
  return works.map((work) => ({ ...work, label: work.inList ?? work.label }))
}

export const worksInDetails = ({ _status, ...order }: OrderRecord) =>
  pick(['reprice', 'remark', 'refund', 'agreeReturn', 'confirmPay', 'ship', 'track', 'writeOff'], order, detailed[Number(_status?._type)])
