import { expect, test } from 'vitest'
import { firstFailure } from '@/composables/forms/useSubmit'
import type { Shipping } from '@/mall/endpoints/soldOrders'
import { beginWith, checksOf, newShipment, shipmentOf, type Entered } from './shipment'

const offered: Shipping = {
  real_name: '王建国',
  user_phone: '13800000001',
  user_address: '济南市',
  config_export_open: 1,
  types: [
    { title: '快递', show: true },
    { title: '送货', show: true },
    { title: '无需物流', show: true },
  ],
  logistics: [{ name: '顺丰速运' }],
  to_name: '门店',
  to_tel: '0531',
  to_addr: '经十路',
  self_delivery_status: true,
  dada_delivery_status: true,
  uu_delivery_status: false,
  postPeople: [{ id: 54, wx_name: '何志强', phone: '13800000018' }],
  splitGoods: [],
}

const enter = (fields: Partial<Entered>, more: Partial<Shipping> = {}) => {
  const entered = { ...newShipment(), ...fields }
  beginWith(entered, { ...offered, ...more })
  return entered
}

test.each<[string, Entered, object]>([
  [
    'a parcel by its number',
    enter({ delivery_id: 'SF1', remark: 'typed before' }),
    { type: 0, express_type: 1, delivery_name: '顺丰速运', delivery_id: 'SF1' },
  ],
  ["the store's driver", enter({ type: 1 }), { type: 1, delivery_type: '1', postman_id: 54 }],
  [
    'a courier where there is no driver',
    enter({ type: 1, cargo_weight: '2' }, { self_delivery_status: false }),
    { type: 1, delivery_type: '2', station_type: 1, cargo_weight: '2', remark: '', mark: '' },
  ],
  [
    'nothing that travels',
    enter(
      {},
      {
        types: [
          { title: '', show: false },
          { title: '', show: false },
          { title: '', show: true },
        ],
      },
    ),
    { type: 2, fictitious_content: '' },
  ],
])('%s', (_, entered, shipment) => {
  expect(firstFailure(checksOf(entered))).toBeUndefined()
  expect(shipmentOf('wx1', entered)).toEqual({ order_id: 'wx1', ...shipment })
})

test.each<[Entered, string]>([
  [enter({}), '请输入快递单号'],
  [enter({ type: 1 }, { postPeople: [] }), '请选择送货人'],
  [enter({ type: 1, delivery_type: '2' }), '请输入包裹重量'],
])('what is missing', (entered, notice) => expect(firstFailure(checksOf(entered))).toBe(notice))
