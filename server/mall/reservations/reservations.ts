import { type Reservation, type ReservationDetail, reservations } from '../../../src/mall/endpoints/reservations'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { addressText } from '../buyers/buyerData'
import { goodsById } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { asOrderRecord } from '../orders/answers'
import { orderByNumber } from '../orders/life'
import { addressFor } from '../orders/placing'
import { rowsOf } from '../paging'
import { shopById } from '../shops/shopData'
import { book, codeOf, freeIn, isWaiting, type StoredReservation, times } from './reservationData'

export function asReservation(db: Db, reservation: StoredReservation): Reservation {
  const { id, oid, status, reservation_type, store_id, product_id, day, time_id } = reservation
  const goods = goodsById(db, product_id)!
  const spec = goods.specs[0]
  const slot = times.find((each) => each.id === time_id)!
  return {
    id,
    oid,
    status,
    reservation_type,
    name: shopById(db, store_id)?.name ?? '商城自营',
    store_id,
    cart_info: {
      productInfo: { image: goods.image, store_name: goods.store_name, attrInfo: { ...spec, price: moneyText(spec.price) } },
      truePrice: moneyText(spec.price),
      cart_num: 1,
    },
    reservation_time: day,
    reservation_start: slot.start,
    reservation_end: slot.end,
  }
}

export function asReservationRecord(db: Db, reservation: StoredReservation): ReservationDetail {
  const order = orderByNumber(db, reservation.oid)!
  return {
    ...asReservation(db, reservation),
    storeInfo: asOrderRecord(db, { ...order, store_id: reservation.store_id }).storeInfo,
    verify_code: isWaiting(reservation) ? codeOf(reservation) : '',
    user_address: reservation.reservation_type === 3 ? reservation.user_address : '',
    _add_time: clockText(reservation.add_time),
  }
}

/** Those of a list's tab that fit the search. */
export const found = (
  db: Db,
  rows: StoredReservation[],
  { status, search = '', oid }: { status?: unknown; search?: string; oid?: unknown },
) =>
  rows.filter(
    (each) =>
      (status === undefined || String(status) === '' || each.status === Number(status)) &&
      (!Number(oid) || each.oid === Number(oid)) &&
      goodsById(db, each.product_id)!.store_name.includes(search.trim()),
  )

const own = (db: Db, { member_id }: Member) => db.reservations.filter(({ uid, is_hidden }) => uid === member_id && !is_hidden)
const ownReservation = (db: Db, member: Member, id: unknown) =>
  own(db, member).find((each) => each.id === Number(id)) ?? fail(400, '预约单不存在')

handleMall(reservations.getReservationOrderList, ({ query, member, db }) =>
  rowsOf(found(db, own(db, member), query), query).map((each) => asReservation(db, each)),
)

handleMall(reservations.getReservationOrderDetail, ({ query, member, db }) => asReservationRecord(db, ownReservation(db, member, query.id)))

handleMall(reservations.postReservationOrderCancel, ({ query, member, db }) => {
  const reservation = ownReservation(db, member, query.id)
  if (reservation.status !== 0) fail(400, '预约状态已变化，请刷新')
  reservation.status = -1
  return null
})

handleMall(reservations.delReservationOrder, ({ query, member, db }) => {
  const reservation = ownReservation(db, member, query.id)
  if (isWaiting(reservation)) fail(400, '预约未完成，不能删除')
  reservation.is_hidden = 1
  return null
})

handleMall(reservations.getReservationTimes, ({ query, db }) =>
  times.map((slot) => ({
    ...slot,
    stock: Math.max(freeIn(db, { day: query.day, time_id: slot.id, store_id: Number(query.store_id) }), 0),
  })),
)

handleMall(reservations.postReservationOrder, ({ query, member, db }) => {
  const order = orderByNumber(db, query.oid)
  if (order?.uid !== member.member_id) fail(400, '订单不存在')
  const isAtBuyers = Number(query.reservation_type) === 3
  const address = isAtBuyers ? (addressFor(db, member.member_id, query.addressId) ?? fail(400, '请选择服务地址')) : undefined
  const { id } = book(db, order, {
    day: query.day,
    time_id: Number(query.reservation_time_id),
    store_id: Number(query.store_id) || order.store_id,
    product_id: Number(query.benefit_id) || order.goods[0]!.product_id,
    reservation_type: isAtBuyers ? 3 : 1,
    user_address: address ? addressText(address) : '',
  })
  return { id }
})
