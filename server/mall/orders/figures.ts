import { adminWork } from '../../../src/mall/endpoints/adminWork'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import { day, dayNumber, dayOf, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { moneyText, sumOf } from '../money'
import { handleWork } from '../shops/staff'
import type { MallOrder } from './orderData'
import { soldOrders } from './soldOrders'

/** Something that counts for a day. */
interface Event {
  time: number
  price: number
}

const paidAt = ({ pay_time, pay_price }: MallOrder): Event => ({ time: pay_time, price: pay_price })

interface Tile {
  type: number
  name: string
  /** Without sums: a count alone. */
  counted?: boolean
  events: (db: Db, orders: MallOrder[]) => Event[]
}

const paid = (orders: MallOrder[]) => orders.filter((order) => order.paid)

const tiles: Tile[] = [
  { type: 1, name: '销售额', events: (_, orders) => paid(orders).map(paidAt) },
  {
    type: 2,
    name: '配送订单额',
    events: (_, orders) =>
      paid(orders)
        .filter(({ shipping_type }) => shipping_type !== 2)
        .map(paidAt),
  },
  {
    type: 4,
    name: '核销订单额',
    events: (_, orders) =>
      paid(orders)
        .filter(({ shipping_type }) => shipping_type === 2)
        .map(paidAt),
  },
  {
    type: 5,
    name: '退款金额',
    events: (db, orders) => {
      const numbers = new Set(orders.map(({ order_id }) => order_id))
      return db.afterSales
        .filter(({ refund_type, store_order_sn }) => refund_type === 6 && numbers.has(store_order_sn))
        .map(({ status_time, refund_price }) => ({ time: status_time, price: refund_price }))
    },
  },
  { type: 3, name: '支付订单数', counted: true, events: (_, orders) => paid(orders).map(paidAt) },
  {
    type: 9,
    name: '新增客户',
    counted: true,
    events: (_, orders) => {
      const newestFirst = paid(orders).sort((one, other) => other.pay_time - one.pay_time)
      return [...new Map(newestFirst.map((order) => [order.uid, paidAt(order)])).values()]
    },
  },
]

handleWork(adminWork.getAdminStatistics, storeWork.getStoreStatistics, ({ query, db, store_id }) => {
  const orders = soldOrders(db, store_id)
  const start = Number(query.start) || Math.min(unixNow(), ...orders.map(({ add_time }) => add_time))
  const stop = Number(query.stop) || unixNow()
  const eventsOf = ({ events }: Tile) => events(db, orders).filter(({ time }) => time >= start && time <= stop)

  const chosen = eventsOf(tiles.find(({ type }) => type === Number(query.type)) ?? tiles[0]!)
  const list = Array.from({ length: dayNumber(Math.min(stop, unixNow())) - dayNumber(start) + 1 }, (_, place) => {
    const time = start + place * day
    const ofDay = chosen.filter((event) => dayNumber(event.time) === dayNumber(time))
    return { day: dayOf(time), count: ofDay.length, price: moneyText(sumOf(ofDay, ({ price }) => price)) }
  })
  const statistics = tiles.map((tile, place) => {
    const events = eventsOf(tile)
    return {
      id: place + 1,
      type: tile.type,
      name: tile.name,
      price: tile.counted ? events.length : moneyText(sumOf(events, ({ price }) => price)),
    }
  })
  return { statistics, list }
})
