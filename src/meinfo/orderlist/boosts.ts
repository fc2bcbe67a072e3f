import { api } from '@/api'
import { readPage, type Page } from '@/api/answers'
import type { OrderArea } from '@/api/types/area'
import type { MessageOrders, OrderListQuery, PaidMessage, PaidPin, TopOrders } from '@/api/types/orders'
import type { Fact } from '@/components/FactList.vue'
import type { Promoted } from '@/components/promotion/promoted'
import { withUnit } from '@/utils/money'
import { postTime, timeOf } from '@/utils/time'

/** A paid promotion, as its card shows it. */
export interface Boost {
  id: number
  time: string
  /** For whom a pin was bought; a mass message doesn't say. */
  buyer?: '工人' | '老板'
  price: string
  facts: Fact[]
  /** What can be promoted again, and where it was. */
  promoted: Promoted
  areas: OrderArea[]
}

/** Of one month. */
export type BoostTotals = Omit<TopOrders & MessageOrders, 'order_list'>

const payments: Record<string, string> = {
  wxpay_xcx: '微信支付',
  wxpay_app: '微信支付',
  alipay_app: '支付宝支付',
  reward: '平台赠送',
}

type Order = Pick<PaidPin, 'order_type' | 'position_type' | 'job_msg_order_payment_code'>

const payment = ({ job_msg_order_payment_code }: Order): Fact => ({
  label: '支付方式：',
  value: payments[job_msg_order_payment_code] ?? '-',
})

const promotedBy = ({ order_type, position_type }: Pick<Order, 'order_type' | 'position_type'>): Promoted['occupationType'] =>
  order_type === 1 ? 1 : position_type === 2 ? 3 : 2

const pinBoost = (order: PaidPin): Boost => ({
  id: order.order_id,
  time: postTime(order.create_time),
  buyer: order.order_type === 1 ? '工人' : '老板',
  price: order.top_price,
  facts: [
    { label: '加急时长：', value: withUnit(order.top_duration, '天') },
    { label: '到期时间：', value: timeOf(order.expire_time)?.format('YYYY年MM月DD日HH:mm:ss') ?? '-' },
    payment(order),
  ],
  promoted: { occupationType: promotedBy(order), id: order.source_id },
  areas: order.work_city ?? [],
})

const messageBoost = (order: PaidMessage): Boost => ({
  id: order.job_msg_order_id,
  time: postTime(order.job_msg_order_pay_time),
  price: order.job_msg_order_price,
  facts: [{ label: '群发炸弹：', value: withUnit(order.job_msg_order_num, '人') }, payment(order)],
  promoted: { occupationType: promotedBy(order), id: order.job_position_id },
  areas: [],
})

interface BoostKind {
  name: string
  kind: 'pin' | 'massMessage'
  again: string
  read: (query: OrderListQuery) => Promise<{ page: Page<Boost>; totals: Partial<BoostTotals> }>
}

const mapped = <Row>({ rows, total }: Page<Row>, map: (row: Row) => Boost) => ({ rows: rows.map(map), total })

export const boostKinds: BoostKind[] = [
  {
    name: '加急订单',
    kind: 'pin',
    again: '继续加急',
    async read(query) {
      const { order_list, ...totals } = (await api.work.get_order_list(query)).result ?? {}
      return { page: mapped(readPage({ result: order_list }), pinBoost), totals }
    },
  },
  {
    name: '群发订单',
    kind: 'massMessage',
    again: '再次群发',
    async read(query) {
      const { order_list, ...totals } = (await api.work.job_msg_order_list(query)).result ?? {}
      return { page: mapped(readPage({ result: order_list }), messageBoost), totals }
    },
  },
]
