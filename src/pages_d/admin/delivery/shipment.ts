import type { Check } from '@/composables/forms/useSubmit'
import type { Pieces } from '@/mall/endpoints/afterSale'
import type { Shipment, Shipping } from '@/mall/endpoints/soldOrders'

/** The places of the ways to send. */
export const EXPRESS = 0
export const DELIVERY = 1
export const NOTHING_TRAVELS = 2

export const BY_NUMBER = 1
export const PRINTED = 2

export const BY_STORE = '1'
export const BY_COURIER = '2'

export const newShipment = () => ({
  type: EXPRESS,
  express_type: BY_NUMBER,
  delivery_name: '',
  delivery_id: '',
  to_name: '',
  to_tel: '',
  to_addr: '',
  template: undefined as number | undefined,
  delivery_type: BY_STORE as NonNullable<Shipment['delivery_type']>,
  station_type: 1 as NonNullable<Shipment['station_type']>,
  cargo_weight: '',
  remark: '',
  mark: '',
  postman_id: undefined as number | undefined,
  fictitious_content: '',
})

export type Entered = ReturnType<typeof newShipment>

/** Begins with the first of everything that the shop offers. */
export function beginWith(entered: Entered, { types, logistics, to_name, to_tel, to_addr, postPeople, ...has }: Shipping) {
  const isOffered = (mode: number) => Boolean(types?.[mode]?.show)
  if (!isOffered(entered.type)) entered.type = [EXPRESS, DELIVERY, NOTHING_TRAVELS].find(isOffered) ?? EXPRESS
  entered.delivery_name ||= logistics?.[0]?.name ?? ''
  entered.to_name ||= to_name
  entered.to_tel ||= to_tel
  entered.to_addr ||= to_addr
  entered.postman_id ??= postPeople?.[0]?.id
  if (!has.self_delivery_status) entered.delivery_type = BY_COURIER
  if (!has.dada_delivery_status) entered.station_type = 2
}

const fieldsOf: Record<string, (keyof Entered)[]> = {
  [`${EXPRESS} ${BY_NUMBER}`]: ['express_type', 'delivery_name', 'delivery_id'],
  [`${EXPRESS} ${PRINTED}`]: ['express_type', 'delivery_name', 'to_name', 'to_tel', 'to_addr', 'template'],
  [`${DELIVERY} ${BY_STORE}`]: ['delivery_type', 'postman_id'],
  [`${DELIVERY} ${BY_COURIER}`]: ['delivery_type', 'station_type', 'cargo_weight', 'remark', 'mark'],
  [NOTHING_TRAVELS]: ['fictitious_content'],
}

const wayOf = ({ type, express_type, delivery_type }: Entered) =>
  [type, type === EXPRESS && express_type, type === DELIVERY && delivery_type].filter((part) => part !== false).join(' ')

/** What the chosen way needs, and nothing that was typed for another. */
export function shipmentOf(order_id: string, entered: Entered, parts?: Pieces): Shipment {
  const fields = fieldsOf[wayOf(entered)]!.map((field) => [field, entered[field]])
  return { order_id, type: entered.type, ...Object.fromEntries(fields), ...(parts && { cart_ids: parts }) }
}

const notices: Partial<Record<keyof Entered, string>> = {
  delivery_name: '请选择快递公司',
  delivery_id: '请输入快递单号',
  to_name: '请填写寄件人姓名',
  to_tel: '请填写寄件人电话',
  to_addr: '请填写寄件人地址',
  cargo_weight: '请输入包裹重量',
  postman_id: '请选择送货人',
}

export const checksOf = (entered: Entered): Check[] =>
  fieldsOf[wayOf(entered)]!.flatMap((field) => (notices[field] ? [[!String(entered[field] ?? '').trim(), notices[field]]] : []))
