import { type WriteOffEntry, type WriteOffGoods, writeOff } from '../../../src/mall/endpoints/writeOff'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { isShortOfBuyers } from '../activities/groups'
import { benefitsOf, countsOf, useCard } from '../cards/cardData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { asOrderGoods } from '../orders/answers'
import { notWrittenOff, ordersNow, writeOffOrder } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
import { codeOf, isWaiting, reservationsOf, settleReservations } from '../reservations/reservationData'
import { clerkOf, isMallAdmin } from '../shops/shopData'

const ADMIN = 1
const DRIVER = 2
const STAFF = 4

/** As whom the member writes off. `auth` is what the app takes them for; 3 leaves it to the server. */
function writerOf(db: Db, member: Member, auth: unknown) {
  const clerk = clerkOf(db, member)
  const roles = [isMallAdmin(db, member) && ADMIN, clerk && (clerk.is_driver ? DRIVER : STAFF)].filter((role) => role)
  const role = Number(auth) === 3 ? roles[0] : roles.find((each) => each === Number(auth))
  return role ? { auth: role, store_id: role === ADMIN ? undefined : clerk!.store_id } : fail(400, '您没有核销权限')
}

type Writer = ReturnType<typeof writerOf>

const isToFetch = ({ paid, shipping_type, status }: MallOrder) => paid === 1 && shipping_type === 2 && status >= 0
const isLeft = ({ status }: MallOrder) => status === 0 || status === 5
const isOwn = (order: MallOrder, { store_id }: Writer) => store_id === undefined || order.store_id === store_id

const asEntry = (order: MallOrder): WriteOffEntry => ({
  id: order.id,
  order_id: order.order_id,
  status: isLeft(order) ? order.status : 2,
  type: order.type,
  total_num: sumOf(order.goods, ({ cart_num }) => cart_num),
  pay_price: moneyText(order.pay_price),
  cartInfo: order.goods.map((line) => asOrderGoods(line)),
})

handleMall(writeOff.orderVerific, ({ query, member, db }) => {
  const writer = writerOf(db, member, query.auth)
  const toFetch = ordersNow(db).filter(isToFetch)
  const order = toFetch.find(({ verify_code }) => verify_code === query.code)
  if (order) {
    if (!isOwn(order, writer)) fail(400, '该核销码不属于本门店')
    return { auth: writer.auth, verify_code_type: 'order', product_type: order.product_type, data: [asEntry(order)] }
  }
  const reservation = db.reservations.find((each) => codeOf(each) === query.code)
  const booked = reservation && toFetch.find(({ id }) => id === reservation.oid)
  if (booked) {
    if (writer.store_id !== undefined && writer.store_id !== reservation.store_id) fail(400, '该预约不属于本门店')
    return { auth: writer.auth, verify_code_type: 'reservation', data: [{ ...asEntry(booked), id: reservation.id }] }
  }
  const buyer = db.buyers.find(({ bar_code }) => bar_code === query.code) ?? fail(400, '核销码不存在')
  const own = toFetch.filter((each) => each.uid === buyer.uid && isOwn(each, writer) && isLeft(each))
  return { auth: writer.auth, verify_code_type: 'user', data: own.map(asEntry) }
})

function orderToWriteOff(db: Db, member: Member, { oid, auth }: { oid: unknown; auth: unknown }) {
  const writer = writerOf(db, member, auth)
  const order = ordersNow(db).find(({ id }) => id === Number(oid))
  return order && isToFetch(order) && isOwn(order, writer) ? order : fail(400, '订单不存在')
}

/** What is written off of an order: pieces of its goods, uses of a card, or of what the card holds. */
interface Unit {
  id: number
  all: number
  left: number
  productInfo: NonNullable<WriteOffGoods['cart_info']>['productInfo']
  /** Names the service that may have been booked. */
  product_id: number
}

function unitsOf(db: Db, order: MallOrder): Unit[] {
  const line = order.goods[0]!
  if (order.product_type === 5) {
    return benefitsOf(db, order).map(
      ({
        goods: {
          id,
          image,
          store_name,
          specs: [spec],
        },
        times,
        left,
      }) => {
        const price = moneyText(spec.price)
        return { id, product_id: id, all: times, left, productInfo: { image, store_name, price, attrInfo: { ...spec, price } } }
      },
    )
  }
  if (order.product_type === 4) {
    const { times, left } = countsOf(db, order)
    return [{ id: line.cart_id, product_id: line.product_id, all: times, left, productInfo: asOrderGoods(line).productInfo }]
  }
  return order.goods.map((each) => ({
    id: each.cart_id,
    product_id: each.product_id,
    all: each.cart_num,
    left: notWrittenOff(each),
    productInfo: asOrderGoods(each).productInfo,
  }))
}

handleMall(writeOff.orderCartInfo, ({ query, member, db }) => {
  const order = orderToWriteOff(db, member, query)
  const units = unitsOf(db, order)
  const waiting = reservationsOf(db, order).filter(isWaiting)
  return {
    id: order.id,
    order_id: order.order_id,
    product_type: order.product_type,
    total_num: sumOf(units, ({ all }) => all),
    writeoff_count: sumOf(units, ({ all, left }) => all - left),
    cart_info: units.map(({ id, product_id, all, left, productInfo }) => ({
      cart_id: id,
      cart_num: all,
      surplus_num: left,
      write_times: all,
      write_surplus_times: left,
      writeoffed_num: all - left,
      unservice_num: waiting.filter((each) => each.product_id === product_id).length,
      is_writeoff: Number(!left),
      attrStatus: 1,
      cart_info: { productInfo },
    })),
  }
})

handleMall(writeOff.orderWriteOff, ({ query, member, db }) => {
  const order = orderToWriteOff(db, member, query)
  if (isShortOfBuyers(db, order)) fail(400, '还未成团，成团后才能核销')
  const uses = query.cart_ids.map(({ cart_id, cart_num }) => ({ product_id: order.product_type === 5 ? cart_id : 0, times: cart_num }))
  if ([4, 5].includes(order.product_type)) useCard(db, order, uses)
  else writeOffOrder(order, query.cart_ids)
  settleReservations(db, order)
  return done({ isAll: Number(!isLeft(order)) }, '核销成功')
})
