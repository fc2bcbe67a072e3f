import { afterSale, type AfterSaleDetail, type AfterSaleRow, type ApplyKind } from '../../../src/mall/endpoints/afterSale'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { rowsOf } from '../paging'
import { shopById } from '../shops/shopData'
import { afterSalesOf, applyAfterSale, cancelAfterSale, isOpen, piecesOf, refundPrice, returnable, sendBack } from './afterSales'
import { asOrderGoods, stateOf } from './answers'
import { ordersNow } from './life'
import type { AfterSale, MallOrder } from './orderData'

const reasons = ['收货地址填错了', '与描述不符', '发错或漏发', '质量问题', '收到商品损坏', '未按约定时间发货', '工程计划有变']
const carriers = ['顺丰速运', '德邦快递', '中通快递', '京东物流', '安能物流']

const states: Record<number, [name: string, desc: string]> = {
  0: ['申请中', '已提交申请，等待商家处理'],
  1: ['退款中', '商家正在处理退款'],
  2: ['申请中', '已申请退货退款，等待商家同意'],
  3: ['已拒绝', '商家拒绝了申请，可再次申请'],
  4: ['待退回', '商家已同意退货，请尽快退回商品'],
  5: ['已退回', '商品已退回，等待商家收货'],
  6: ['已退款', '退款已原路退回'],
}

const orderOf = (db: Db, { store_order_sn }: AfterSale) => db.mallOrders.find(({ order_id }) => order_id === store_order_sn)!

function asAfterSale(db: Db, record: AfterSale): AfterSaleRow {
  const order = orderOf(db, record)
  const [status_name, desc] = record.is_cancel ? ['已撤销', '已撤销申请'] : states[record.refund_type]!
  return {
    id: record.id,
    order_id: record.order_id,
    store_order_sn: record.store_order_sn,
    apply_type: record.apply_type,
    refund_type: record.refund_type,
    is_cancel: record.is_cancel,
    refund_price: moneyText(record.refund_price),
    _status: { status_name, desc },
    cartInfo: record.goods.map(({ cart_id, cart_num }) =>
      asOrderGoods(
        order.goods.find((line) => line.cart_id === cart_id)!,
        cart_num,
      ),
    ),
  }
}

export function asAfterSaleRecord(db: Db, record: AfterSale): AfterSaleDetail {
  const order = orderOf(db, record)
  const shop = shopById(db, order.store_id) ?? db.shops[0]!
  const row = asAfterSale(db, record)
  return {
    ...row,
    refuse_reason: record.refuse_reason,
    refund_reason: record.reason,
    refund_explain: record.refund_explain,
    _status: {
      ...row._status!,
      _type: record.refund_type,
      refund_name: `${shop.name}售后`,
      refund_phone: shop.phone,
      refund_address: shop.address + shop.detailed_address,
      latitude: shop.latitude,
      longitude: shop.longitude,
    },
    express_list: carriers.map((name) => ({ name })),
    refund_express: record.refund_express,
    refund_express_name: record.refund_express_name,
    refund_img: record.refund_img,
    refund_goods_img: record.refund_goods_img,
    routine_contact_type: 1,
    delivery_id: order.parcels.at(-1)?.delivery_id ?? '',
    shipping_type: order.shipping_type,
    product_type: order.product_type,
    _add_time: clockText(record.add_time),
  }
}

const ownAfterSales = (db: Db, { member_id }: Member) => db.afterSales.filter(({ uid, is_hidden }) => uid === member_id && !is_hidden)

/** By its id or its number. */
const ownAfterSale = (db: Db, member: Member, key: unknown) =>
  ownAfterSales(db, member).find(({ id, order_id }) => [String(id), order_id].includes(String(key))) ?? fail(400, '售后单不存在')

const ownOrder = (db: Db, { member_id }: Member, id: unknown) =>
  ordersNow(db).find((order) => order.uid === member_id && [String(order.id), order.order_id].includes(String(id))) ??
  fail(400, '订单不存在')

const inTab: Record<string, (record: AfterSale) => boolean> = { 1: isOpen, 2: (record) => !isOpen(record) }

handleMall(afterSale.getRefundOrderList, ({ query, member, db }) => {
  const search = String(query.search ?? '').trim()
  const found = ownAfterSales(db, member)
    .filter(inTab[String(query.type)] ?? (() => true))
    .map((record) => asAfterSale(db, record))
  const names = ({ order_id, store_order_sn, cartInfo }: AfterSaleRow) => [
    order_id,
    store_order_sn,
    ...cartInfo.map(({ productInfo }) => productInfo?.store_name ?? ''),
  ]
  return rowsOf(
    found.filter((row) => names(row).some((text) => text.includes(search))),
    query,
  )
})

handleMall(afterSale.refundGoodsList, ({ query, member, db }) =>
  ownOrder(db, member, query.id)
    .goods.filter((line) => line.is_gift || returnable(line) > 0)
    .map((line) => ({ ...asOrderGoods(line), surplus_num: returnable(line) })),
)

/** Before it is sent there is nothing to bring back. */
const kindsFor = (order: MallOrder): ApplyKind[] => (stateOf(order)._type === 1 || order.product_type ? [1] : [1, 2, 3])

/** Nobody asks why services and codes are given back. */
const reasonsFor = ({ product_type }: MallOrder) => (product_type ? [] : reasons)

handleMall(afterSale.getRefundForm, ({ query, member, db }) => {
  const order = ownOrder(db, member, query.id)
  const pieces = piecesOf(order, query.cartIds)
  return {
    refundCartInfo: pieces.map(({ cart_id, cart_num }) =>
      asOrderGoods(
        order.goods.find((line) => line.cart_id === cart_id)!,
        cart_num,
      ),
    ),
    refundNum: afterSalesOf(db, order).filter(isOpen).length,
    refund_price: moneyText(refundPrice(db, order, pieces)),
    refund_total_num: sumOf(pieces, ({ cart_num }) => cart_num),
    status: { _type: stateOf(order)._type },
    productType: order.product_type,
    reasons: reasonsFor(order),
    kinds: kindsFor(order),
  }
})

const pictures = (joined: unknown) =>
  String(joined ?? '')
    .split(',')
    .filter(Boolean)

handleMall(afterSale.postRefund, ({ query, member, db }) => {
  const order = ownOrder(db, member, query.id)
  const apply_type = kindsFor(order).find((kind) => kind === Number(query.apply_type)) ?? fail(400, '请选择售后类型')
  const application = {
    apply_type,
    reason: query.text || (reasonsFor(order).length ? fail(400, '请选择申请原因') : ''),
    refund_explain: query.refund_reason_wap_explain ?? '',
    refund_img: pictures(query.refund_reason_wap_img),
  }
  return done({ order_id: applyAfterSale(db, order, application, query.cartIds).order_id }, '申请已提交')
})

handleMall(afterSale.getRefundOrderDetail, ({ query, member, db }) => asAfterSaleRecord(db, ownAfterSale(db, member, query.order_id)))

handleMall(afterSale.refundExpress, ({ query, member, db }) => {
  const record = ownAfterSale(db, member, query.id)
  if (record.apply_type === 2 && !query.refund_express) fail(400, '请输入快递单号')
  sendBack(record, {
    refund_express: query.refund_express,
    refund_express_name: query.refund_express_name,
    refund_goods_explain: query.refund_explain,
    refund_goods_img: pictures(query.refund_img),
  })
  return done(null, '提交成功')
})

handleMall(afterSale.cancelRefundOrder, ({ query, member, db }) => {
  cancelAfterSale(db, ownAfterSale(db, member, query.order_id))
  return null
})

handleMall(afterSale.refundOrderDel, ({ query, member, db }) => {
  const record = ownAfterSale(db, member, query.order_id)
  if (isOpen(record)) fail(400, '售后处理中，不能删除')
  record.is_hidden = 1
  return null
})

handleMall(afterSale.orderRefundAgain, ({ query, member, db }) => {
  const record = ownAfterSale(db, member, query.id)
  const { apply_type, reason, refund_explain, refund_img, goods } = record
  applyAfterSale(db, orderOf(db, record), { apply_type, reason, refund_explain, refund_img }, goods)
  record.is_hidden = 1
  return done(null, '申请已提交')
})
