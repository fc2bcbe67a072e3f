import { type WriteOffEntry, type WriteOffGoods, writeOff } from '../../../src/mall/endpoints/writeOff'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { asOrderGoods } from '../orders/answers'
import { notWrittenOff, ordersNow, writeOffOrder } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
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
  const buyer = db.buyers.find(({ bar_code }) => bar_code === query.code) ?? fail(400, '核销码不存在')
  const own = toFetch.filter((each) => each.uid === buyer.uid && isOwn(each, writer) && isLeft(each))
  return { auth: writer.auth, verify_code_type: 'user', data: own.map(asEntry) }
})

function orderToWriteOff(db: Db, member: Member, { oid, auth }: { oid: unknown; auth: unknown }) {
  const writer = writerOf(db, member, auth)
  const order = ordersNow(db).find(({ id }) => id === Number(oid))
  return order && isToFetch(order) && isOwn(order, writer) ? order : fail(400, '订单不存在')
}

const asLine = (line: MallOrder['goods'][number]): WriteOffGoods => {
  const left = notWrittenOff(line)
  return {
    cart_id: line.cart_id,
    cart_num: line.cart_num,
    surplus_num: left,
    write_times: line.cart_num,
    write_surplus_times: left,
    writeoffed_num: line.written_off,
    unservice_num: 0,
    is_writeoff: Number(!left),
    attrStatus: 1,
    cart_info: { productInfo: asOrderGoods(line).productInfo },
  }
}

handleMall(writeOff.orderCartInfo, ({ query, member, db }) => {
  const order = orderToWriteOff(db, member, query)
  return {
    id: order.id,
    order_id: order.order_id,
    product_type: order.product_type,
    total_num: sumOf(order.goods, ({ cart_num }) => cart_num),
    writeoff_count: sumOf(order.goods, ({ written_off }) => written_off),
    cart_info: order.goods.map(asLine),
  }
})

handleMall(writeOff.orderWriteOff, ({ query, member, db }) => {
  const order = orderToWriteOff(db, member, query)
  writeOffOrder(order, query.cart_ids)
  return done({ isAll: Number(!isLeft(order)) }, '核销成功')
})
