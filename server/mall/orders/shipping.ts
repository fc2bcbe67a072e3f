import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { Shipment } from '../../../src/mall/endpoints/soldOrders'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { isShortOfBuyers } from '../activities/groups'
import { shopById } from '../shops/shopData'
import { handleWork } from '../shops/staff'
import { asOrderGoods } from './answers'
import { shipOrder, unsent } from './life'
import type { MallOrder, Parcel } from './orderData'
import { soldOrder } from './soldOrders'

const carriers = ['顺丰速运', '中通快递', '德邦物流', '京东物流', '安能物流']

const logistics = carriers.map((name, place) => ({
  name,
  templates:
    place < 3
      ? [
          { id: place * 2 + 1, title: '一联单（76×130）', pic: '/images/page/1.svg?name=电子面单' },
          { id: place * 2 + 2, title: '二联单（100×180）', pic: '/images/page/2.svg?name=电子面单' },
        ]
      : [],
}))

const services = { 1: '达达', 2: 'UU跑腿' }

const driversOf = (db: Db, { store_id }: MallOrder) => db.shopClerks.filter((clerk) => clerk.is_driver && clerk.store_id === store_id)

handleWork(adminWork.getAdminDelivery, storeWork.getStoreDelivery, ({ query, db, store_id }) => {
  const order = soldOrder(db, query.order_id, store_id)
  const { real_name, user_phone, user_address } = order
  const shop = shopById(db, order.store_id)
  return {
    real_name,
    user_phone,
    user_address,
    config_export_open: 1,
    types: [
      { title: '快递发货', show: true },
      { title: '送货上门', show: order.store_id > 0 },
      { title: '无需物流', show: true },
    ],
    logistics,
    to_name: shop?.name ?? '商城仓库',
    to_tel: shop?.phone ?? '0531-88012345',
    to_addr: shop ? shop.address + shop.detailed_address : '山东省济南市历下区经十路9777号',
    self_delivery_status: true,
    dada_delivery_status: true,
    uu_delivery_status: false,
    postPeople: driversOf(db, order).map(({ id, staff_name, phone }) => ({ id, wx_name: staff_name, phone })),
    splitGoods: order.goods.filter(unsent).map((line) => ({ ...asOrderGoods(line), surplus_num: unsent(line) })),
  }
})

type Sent = Pick<Parcel, 'delivery_type' | 'delivery_name' | 'delivery_id'> & Partial<Parcel>

/** By a carrier, by somebody of the store or a courier, or without anything that travels. */
const ways: ((db: Db, order: MallOrder, shipment: Shipment) => Sent)[] = [
  (_, order, { express_type, delivery_name, delivery_id }) => {
    if (!logistics.some(({ name }) => name === delivery_name)) fail(400, '请选择快递公司')
    const printed = Number(express_type) === 2 ? `MD${order.id}${order.parcels.length + 1}2027` : String(delivery_id ?? '').trim()
    return { delivery_type: 'express', delivery_name: delivery_name!, delivery_id: printed || fail(400, '请输入快递单号') }
  },
  (db, order, { delivery_type, station_type, postman_id }) => {
    if (delivery_type === '2') return { delivery_type: 'send', delivery_name: services[station_type ?? 1], delivery_id: '4009987710' }
    const { uid, staff_name, phone } = driversOf(db, order).find(({ id }) => id === Number(postman_id)) ?? fail(400, '请选择送货人')
    return { delivery_type: 'send', driver_uid: uid, delivery_name: staff_name, delivery_id: phone }
  },
  () => ({ delivery_type: 'fictitious', delivery_name: '', delivery_id: '' }),
]

handleWork(adminWork.setAdminDelivery, storeWork.setStoreDelivery, ({ query, db, store_id }) => {
  const order = soldOrder(db, query.order_id, store_id)
  if (isShortOfBuyers(db, order)) fail(400, '还未成团，成团后才能发货')
  const way = ways[Number(query.type)] ?? fail(400, '请选择发货方式')
  shipOrder(order, { ...way(db, order, query), ...(query.cart_ids?.length && { goods: query.cart_ids }) })
  if (query.fictitious_content) order.fictitious_content = query.fictitious_content
  return done(null, '发货成功')
})
