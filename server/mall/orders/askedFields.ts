import type { ExtraField } from '../../../src/mall/endpoints/orders'
import type { StoredGoods } from '../goods/goodsData'

const AT_BUYERS = 3

const gate: ExtraField = {
  info: '进场大门',
  format: 'radio',
  required: 1,
  tip: '请选择大门',
  singlearr: ['北门', '南门', '东门'],
  value: '',
}

/** What the shop wants to know besides: a service on a site, by which gate to come in. */
export const askedOf = ({ reservation_type }: Pick<StoredGoods, 'reservation_type'>) => (reservation_type === AT_BUYERS ? [gate] : [])
