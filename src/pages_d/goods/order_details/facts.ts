import type { IconName } from '@/components/icons'
import { factsOfFields } from '@/components/mall/form/extraFields'
import { AT_BUYERS } from '@/components/mall/reservations/reservations'
import { phone } from '@/composables/outside/phone'
import type { BuyerOrderDetail } from '@/mall/endpoints/orders'
import { openPage } from '@/navigation/navigate'
import { isShortOfBuyers } from '../orderActions'

const notes: Record<number, string> = {
  1: '商家正在备货，请耐心等待',
  2: '商家已发货，请注意查收',
  3: '期待您的评价',
}
const TO_WRITE_OFF = 5
const FETCHED = 2

const isVisit = ({ reservation_type }: BuyerOrderDetail) => reservation_type === AT_BUYERS

export function noteOf(order: BuyerOrderDetail) {
  if (isShortOfBuyers(order)) return '还未成团，成团后发货'
  const state = order._status?._type
  if (state !== TO_WRITE_OFF) return notes[Number(state)]
  if (isVisit(order)) return '预约后，服务人员按时上门'
  return order.product_type ? '到店出示核销码即可使用' : '到店出示核销码即可提货'
}

interface Way {
  icon: IconName
  name: string
  note?: string
  open?: () => void
  /** What a tap does, unless it leads on. */
  sign?: IconName
}

/** Who brings the goods or has them ready, and where they go. */
export function waysOf(order: BuyerOrderDetail): Way[] {
  const { delivery_type, delivery_name = '', delivery_id = '', order_id: orderId, user_address, real_name, user_phone, storeInfo } = order
  const ways: Way[] = []
  if (delivery_type === 'express') {
    ways.push({
      icon: 'truck',
      name: delivery_name,
      note: delivery_id,
      open: () => openPage('pages_d/goods/goods_logistics/index', { orderId }),
    })
  }
  if (delivery_type === 'send')
    ways.push({ icon: 'truck', name: `配送员 ${delivery_name}`, note: delivery_id, open: () => phone(delivery_id), sign: 'phone' })
  if (order.shipping_type !== FETCHED || isVisit(order)) {
    if (user_address) ways.push({ icon: 'location', name: user_address, note: `${real_name} ${user_phone}` })
  } else if (storeInfo) {
    const { id, name, detailed_address: note } = storeInfo
    ways.push({ icon: 'shop', name, note, open: () => openPage('pages_d/store/home/index', { id }) })
  }
  return ways
}

export function factsOf(order: BuyerOrderDetail) {
  const facts: [label: string, value: string | number | undefined | null][] = [
    ['订单编号', order.order_id],
    ['下单时间', order._add_time],
    ['支付方式', order.paid ? order._status?._payType : '未支付'],
    ['预约日期', order.reservation_time],
    ['预约时段', order.reservation_show_time],
    ['虚拟备注', order.fictitious_content],
    ...factsOfFields(order.custom_form).map(({ label, value }) => [label, value] as [string, string]),
    ['留言', order.mark],
  ]
  return facts.filter(([, value]) => value).map(([label, value]) => ({ label, value: String(value) }))
}
