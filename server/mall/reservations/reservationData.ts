import { day, dayOf, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import { benefitsOf, useCard } from '../cards/cardData'
import { sumOf } from '../money'
import { whenPaid, writeOffOrder } from '../orders/life'
import type { MallOrder } from '../orders/orderData'

export interface StoredReservation {
  id: number
  /** The order's id. */
  oid: number
  uid: number
  store_id: number
  /** The service, which a card may hold besides others. */
  product_id: number
  /** 0 waits for its day, 1 under way, 2 done, -1 cancelled. */
  status: 0 | 1 | 2 | -1
  reservation_type: number
  day: string
  /** A slot of `times`. */
  time_id: number
  user_address: string
  mark: string
  add_time: number
  is_hidden: 0 | 1
}

declare module '../../core/db' {
  interface Db {
    reservations: StoredReservation[]
  }
}

export const times = ['08:00', '10:00', '13:00', '15:00', '17:00'].map((start, index) => ({
  id: index + 1,
  start,
  end: `${Number(start.slice(0, 2)) + 2}:00`,
}))

/** So many services fit into a slot. */
const room = 3

const startOf = ({ day: date, time_id }: Pick<StoredReservation, 'day' | 'time_id'>) =>
  Date.parse(`${date}T${times.find(({ id }) => id === time_id)!.start}:00+08:00`) / 1000

/** What the buyer shows where the service is done. */
export const codeOf = ({ id }: StoredReservation) => `9${String((id * 48_271) % 10 ** 7).padStart(7, '0')}${id}`

export const isWaiting = ({ status }: StoredReservation) => status === 0 || status === 1

export const reservationsOf = (db: Db, { id }: MallOrder) => db.reservations.filter(({ oid }) => oid === id)

export const freeIn = (db: Db, slot: Pick<StoredReservation, 'day' | 'time_id' | 'store_id'>) =>
  startOf(slot) <= unixNow()
    ? 0
    : room -
      db.reservations.filter(
        (each) => isWaiting(each) && each.day === slot.day && each.time_id === slot.time_id && each.store_id === slot.store_id,
      ).length

/** How often a service can still be booked: what is left of it, without what waits for its day. */
function bookable(db: Db, order: MallOrder, product_id: number) {
  const waiting = reservationsOf(db, order).filter((each) => each.product_id === product_id && isWaiting(each)).length
  const left =
    order.product_type === 5
      ? (benefitsOf(db, order).find(({ goods }) => goods.id === product_id)?.left ?? 0)
      : sumOf(
          order.goods.filter((line) => line.product_id === product_id),
          ({ cart_num, written_off, refund_num }) => cart_num - written_off - refund_num,
        )
  return left - waiting
}

type Booking = Pick<StoredReservation, 'day' | 'time_id' | 'store_id' | 'product_id' | 'reservation_type' | 'user_address'>

export function book(db: Db, order: MallOrder, booking: Booking) {
  if (!order.paid || order.status < 0) fail(400, '订单不能预约')
  if (bookable(db, order, booking.product_id) < 1) fail(400, '可预约次数不足')
  if (!times.some(({ id }) => id === booking.time_id) || freeIn(db, booking) < 1) fail(400, '该时段已约满，请选择其他时间')
  const reservation: StoredReservation = {
    id: nextId(db.reservations, 7001),
    oid: order.id,
    uid: order.uid,
    status: 0,
    mark: '',
    add_time: unixNow(),
    is_hidden: 0,
    ...booking,
  }
  db.reservations.unshift(reservation)
  return reservation
}

/** The store begins, or is done: a service that is done is written off. */
export function serve(db: Db, reservation: StoredReservation, status: 1 | 2) {
  if (!isWaiting(reservation) || reservation.status >= status) fail(400, '预约状态已变化，请刷新')
  const order = db.mallOrders.find(({ id }) => id === reservation.oid)!
  if (status === 2) {
    if (order.product_type === 5) useCard(db, order, [{ product_id: reservation.product_id, times: 1 }])
    else
      writeOffOrder(order, [{ cart_id: order.goods.find(({ product_id }) => product_id === reservation.product_id)!.cart_id, cart_num: 1 }])
  }
  reservation.status = status
}

/** Uses that were written off without a word of what was booked: the earliest of those have been served. */
export function settleReservations(db: Db, order: MallOrder) {
  const waiting = reservationsOf(db, order)
    .filter(isWaiting)
    .sort((one, other) => startOf(one) - startOf(other))
  for (const reservation of waiting) if (bookable(db, order, reservation.product_id) < 0) reservation.status = 2
}

/** What was booked along with the order. */
whenPaid((db, order) => {
  const { reservation, product_type, store_id, goods, reservation_type, user_address } = order
  if (product_type !== 6 || !reservation) return
  book(db, order, {
    day: reservation.day,
    time_id: reservation.reservation_time_id,
    store_id,
    product_id: goods[0]!.product_id,
    reservation_type,
    user_address,
  })
})

/** The place of the one that another store serves. */
const elsewhere = 4

seed('reservations', [], (db) => {
  const booked = db.mallOrders.filter(({ product_type, paid, status }) => product_type === 6 && paid && status === 0)
  for (const [place, order] of booked.slice(0, 5).entries()) {
    const reservation = book(db, order, {
      day: dayOf(unixNow() + (place + 1) * day),
      time_id: times[place % times.length]!.id,
      store_id: place === elsewhere ? 4 : order.store_id,
      product_id: order.goods[0]!.product_id,
      reservation_type: order.reservation_type,
      user_address: order.user_address || '济南市历下区经十路9777号项目部',
    })
    if (place === 1) serve(db, reservation, 1)
    if (place === 3) reservation.status = -1
  }
})
