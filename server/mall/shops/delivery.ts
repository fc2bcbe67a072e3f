import { type DeliveryOrder, type DeliveryPeriod, deliveryWork } from '../../../src/mall/endpoints/deliveryWork'
import { dayNumber, dayOf, monthStart, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { parcelGoods } from '../orders/answers'
import { deliverParcel, deliveriesOf, deliveryByNumber } from '../orders/life'
import { openedBy } from '../orders/parting'
import { rowsOf } from '../paging'
import { clerkOf, shopById } from './shopData'

type Delivery = ReturnType<typeof deliveriesOf>[number]

function driverOf(db: Db, member: Member) {
  const clerk = clerkOf(db, member)
  return clerk?.is_driver ? clerk : fail(400, '您不是配送员')
}

handleMall(deliveryWork.deliveryInfo, ({ member, db }) => {
  const { id, avatar, staff_name, phone, store_id } = driverOf(db, member)
  return { id, avatar, nickname: staff_name, phone, store_info: [{ id: store_id, name: shopById(db, store_id)!.name }] }
})

const isThere = ({ parcel }: Delivery) => parcel.received_time > 0

const priceOf = (db: Db, { order, parcel }: Delivery) => openedBy(db, order, parcel.order_id).pay_price

const asDelivery = (db: Db, { order, parcel }: Delivery): DeliveryOrder => ({
  order_id: parcel.order_id,
  status: parcel.received_time ? 2 : 1,
  cart_id: parcel.goods.map(({ cart_id }) => cart_id),
  _info: parcelGoods(order, parcel).map((goods) => ({ cart_info: goods })),
  pay_price: moneyText(priceOf(db, { order, parcel })),
  total_num: sumOf(parcel.goods, ({ cart_num }) => cart_num),
  user_address: order.user_address,
})

handleMall(deliveryWork.deliveryOrderList, ({ query, member, db }) => {
  driverOf(db, member)
  const all = deliveriesOf(db, member)
  const sent = all.filter(isThere).sort((one, other) => other.parcel.received_time - one.parcel.received_time)
  const waiting = all.filter((each) => !isThere(each))
  return {
    data: { unsend: waiting.length, send: sent.length },
    list: rowsOf(Number(query.type) === 2 ? sent : waiting, query).map((each) => asDelivery(db, each)),
  }
})

const daysAgo = (time: number) => dayNumber(unixNow()) - dayNumber(time)
const periods: Record<DeliveryPeriod, (time: number) => boolean> = {
  today: (time) => daysAgo(time) === 0,
  yesterday: (time) => daysAgo(time) === 1,
  month: (time) => time >= monthStart(0),
}

const timeOf = ({ parcel }: Delivery) => parcel.received_time || parcel.sent_time
const worthOf = (db: Db, deliveries: Delivery[]) => moneyText(sumOf(deliveries, (each) => priceOf(db, each)))

function inPeriod(db: Db, member: Member, { store_id, data }: { store_id: unknown; data: DeliveryPeriod }) {
  driverOf(db, member)
  const isWithin = periods[data] ?? periods.today
  return deliveriesOf(db, member).filter(
    (each) => isWithin(timeOf(each)) && (!Number(store_id) || each.order.store_id === Number(store_id)),
  )
}

handleMall(deliveryWork.deliveryStatistics, ({ query, member, db }) => {
  const all = inPeriod(db, member, query)
  const sent = all.filter(isThere)
  return { unsend: all.length - sent.length, send: sent.length, send_price: worthOf(db, sent) }
})

handleMall(deliveryWork.deliveryList, ({ query, member, db }) => {
  const sent = inPeriod(db, member, query).filter(isThere)
  const days = [...new Set(sent.map((each) => dayOf(timeOf(each))))].sort().reverse()
  return rowsOf(days, query).map((time) => {
    const ofDay = sent.filter((each) => dayOf(timeOf(each)) === time)
    return { time, count: ofDay.length, price: worthOf(db, ofDay) }
  })
})

handleMall(deliveryWork.confirmDelivery, ({ query, member, db }) => {
  const { order_id, delivery_voucher, delivery_voucher_img } = query
  const { order, parcel } = deliveryByNumber(db, member, order_id) ?? fail(400, '订单不存在')
  if (!delivery_voucher?.trim() && !delivery_voucher_img?.length) fail(400, '请上传送达凭证')
  deliverParcel(order, parcel, { delivery_voucher, delivery_voucher_img })
  return done(null, '已确认送达')
})
