import { behalf, type BehalfOrder } from '../../../src/mall/endpoints/behalf'
import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import { memberById } from '../../members/profiles'
import { asAddress, ownAddresses, saveAddress } from '../buyers/addresses'
import { addCartLine, checkLine, priceLine } from '../cart/cartData'
import { goodsById } from '../goods/goodsData'
import { moneyText } from '../money'
import { rowsOf } from '../paging'
import { handleAdminWork } from '../shops/staff'
import { returnable } from './afterSales'
import { asBuyerOrder, asRefunds } from './answers'
import { previewOrder } from './checkout'
import { ordersNow } from './life'
import { findPayable, isTooLate, payPage } from './payables'
import { placeOrder } from './placing'

function linesFor({ uid, goods }: BehalfOrder) {
  if (!goods?.length) fail(400, '请选择商品')
  return goods.map(({ product_id, unique, cart_num }) => ({
    uid: Number(uid),
    product_id: Number(product_id),
    unique,
    cart_num: Number(cart_num),
    is_new: 1 as const,
    activity_id: 0,
  }))
}

function pricedFor(db: Db, order: BehalfOrder) {
  const lines = linesFor(order)
  if (!lines.every(({ product_id }) => goodsById(db, product_id))) fail(400, '商品已下架')
  return lines.map((line) => priceLine(db, { id: 0, ...line }))
}

/** Customers without an account share no address. */
const placeFor = ({ uid, addressId }: BehalfOrder) => ({ addressId: Number(uid) ? addressId : addressId || -1 })

handleAdminWork(behalf.adminAddressList, ({ query, db }) =>
  Number(query.uid) ? ownAddresses(db, { member_id: Number(query.uid) }).map(asAddress) : [],
)

handleAdminWork(behalf.adminAddressSave, ({ query, db }) => saveAddress(db, { member_id: Number(query.uid) }, query))

handleAdminWork(behalf.adminOrderConfirm, ({ query, db }) =>
  previewOrder(db, Number(query.uid), pricedFor(db, query), { ...query, ...placeFor(query) }),
)

handleAdminWork(behalf.adminOrderCreate, ({ query, member, db }) => {
  pricedFor(db, query).forEach((line) => checkLine(db, line))
  const uid = Number(query.uid)
  const known = uid ? memberById(db, uid) : undefined
  const customer = {
    member_id: uid,
    nickname: query.real_name || known?.nickname || fail(400, '请填写提货人姓名'),
    member_mobile: query.phone || known?.member_mobile || fail(400, '请填写提货人电话'),
  }
  const cartId = linesFor(query)
    .map((line) => addCartLine(db, line).id)
    .join(',')
  const order = placeOrder(db, customer, { ...query, ...placeFor(query), cartId })
  order.placed_by = member.member_id
  return { order_id: order.order_id }
})

handleAdminWork(behalf.adminOrderRecordList, ({ query, db }) => {
  const word = String(query.keyword ?? '').trim()
  const found = ordersNow(db).filter(
    (order) =>
      order.placed_by &&
      [order.order_id, order.real_name, order.user_phone, ...order.goods.map(({ store_name }) => store_name)].some((text) =>
        text.includes(word),
      ),
  )
  return rowsOf(found, query).map((order) => ({
    ...asBuyerOrder(order),
    status: order.status,
    refund: asRefunds(db, order),
    is_all_refund: order.goods.every((line) => returnable(line) === 0),
  }))
})

const ofOrder = (db: Db, order_id: string) => findPayable(db, { order_id }) ?? fail(400, '订单不存在')

handleAdminWork(behalf.getCashierApi, ({ query: { uni, paytype }, db }) => {
  const payable = ofOrder(db, uni)
  if (payable.paid) return { status: 'SUCCESS' }
  if (isTooLate(payable)) fail(400, '订单已关闭，无法支付')
  const page = payPage(db, { order_id: uni }, paytype)
  const code = paytype === 'alipay' ? { qrCode: page } : { code_url: page }
  return {
    status: 'PENDING',
    result: { pay_price: moneyText(payable.price), order_id: uni, jsConfig: { invalid: payable.stop_time, ...code } },
  }
})

handleAdminWork(behalf.getPayStatusApi, ({ query, db }) => {
  const payable = ofOrder(db, query.order_id)
  return { status: payable.paid ? ('SUCCESS' as const) : 0, time: isTooLate(payable) ? 0 : Math.max(payable.stop_time - unixNow(), 1) }
})
