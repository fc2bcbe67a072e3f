import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { SoldAfterSale } from '../../../src/mall/endpoints/soldOrders'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { sumOf, toCents } from '../money'
import { rowsOf } from '../paging'
import { handleWork } from '../shops/staff'
import { agreeReturn, applyAfterSale, granted, isOpen, refund, refuseAfterSale } from './afterSales'
import { asOrderRecord, payTypeNames } from './answers'
import type { AfterSale } from './orderData'
import { asAfterSaleRecord } from './returns'
import { openedBy } from './parting'
import { soldOrder } from './soldOrders'

/** By its own number or id, else the last one of the order with that number. */
function findAfterSale(db: Db, order_id: unknown, store_id?: number) {
  const own = soldAfterSales(db, store_id)
  return (
    own.find((record) => [String(record.id), record.order_id].includes(String(order_id))) ??
    own.find(({ store_order_sn }) => store_order_sn === order_id)
  )
}

const soldAfterSales = (db: Db, store_id?: number) =>
  db.afterSales.filter((record) => !record.is_cancel && (store_id === undefined || record.store_id === store_id))

const inTab: Record<string, (record: AfterSale) => boolean> = { 1: isOpen, 2: (record) => !isOpen(record) }

handleWork(adminWork.getAdminRefundList, storeWork.getStoreRefundList, ({ query, db, store_id }) => {
  const word = String(query.keyword ?? '').trim()
  const found = soldAfterSales(db, store_id)
    .filter(inTab[String(query.status)] ?? (() => true))
    .map((record) => asSoldAfterSale(db, record))
    .filter(({ order_id, store_order_sn, user_phone, real_name, cartInfo }) =>
      [order_id, store_order_sn, user_phone, real_name, ...cartInfo.map(({ productInfo }) => productInfo?.store_name ?? '')].some((text) =>
        text.includes(word),
      ),
    )
  return rowsOf(found, query)
})

/** What goes back, by the ways that buyers choose. */
const returnWays = { 1: 1, 2: 2, 3: 3, 4: 1 }

function asSoldAfterSale(db: Db, record: AfterSale): SoldAfterSale {
  const order = soldOrder(db, record.store_order_sn)
  const { refund_type, refund_price, apply_type, refund_express, refund_express_name, refund_img, refund_goods_img, cartInfo, _status } =
    asAfterSaleRecord(db, record)
  const whole = asOrderRecord(db, order)
  return {
    ...whole,
    order_id: record.order_id,
    store_order_sn: order.order_id,
    split: [],
    cartInfo: cartInfo.map((goods) => ({
      ...whole.cartInfo.find(({ cart_id }) => cart_id === goods.cart_id)!,
      cart_num: goods.cart_num,
      refund_num: goods.cart_num,
    })),
    remark: record.remark,
    apply_type,
    refund_type,
    refund_reason: record.reason,
    refund_price,
    refund_num: sumOf(record.goods, ({ cart_num }) => cart_num),
    _refund_time: clockText(record.add_time),
    refuse_reason: record.refuse_reason || record.refund_explain,
    refund_price_type: order.pay_type === 'yue' ? '退回余额' : `原路退回（${payTypeNames[order.pay_type]}）`,
    refund_goods_type: returnWays[apply_type],
    refund_goods_explain: record.refund_goods_explain,
    refund_img: refund_img ?? [],
    refund_goods_img: refund_goods_img ?? [],
    refund_express,
    refund_express_name,
    refund_phone: record.refund_express ? order.user_phone : '',
    _status: {
      ...whole._status!,
      _title: _status!.status_name,
      refund_name: _status!.refund_name,
      refund_address: _status!.refund_address,
    },
  }
}

handleWork(adminWork.getAdminRefundDetail, storeWork.getStoreRefundDetail, ({ query, db, store_id }) => {
  const record = findAfterSale(db, query.order_id, store_id)
  return record ? asSoldAfterSale(db, record) : null
})

handleWork(adminWork.setAdminRefundRemark, storeWork.setStoreRefundRemark, ({ query, db, store_id }) => {
  const record = findAfterSale(db, query.order_id, store_id) ?? fail(400, '售后单不存在')
  record.remark = String(query.remark ?? '').trim() || fail(400, '请输入备注')
  return done(null, '备注成功')
})

handleWork(adminWork.orderRefundAgree, storeWork.storeOrderRefundAgree, ({ query, db, store_id }) => {
  agreeReturn(findAfterSale(db, query.order_id, store_id) ?? fail(400, '售后单不存在'))
  return done(null, '已同意退货')
})

const REFUND = 1

/** Answers what a buyer has asked for, or gives money back unasked. */
handleWork(adminWork.setOrderRefund, storeWork.setStoreOrderRefund, ({ query, db, store_id }) => {
  if (db.afterSales.some(({ order_id, is_cancel }) => is_cancel && order_id === query.order_id)) fail(400, '买家已撤销申请')
  const asked = findAfterSale(db, query.order_id, store_id)
  const isAsked = asked && (isOpen(asked) || asked.store_order_sn !== query.order_id)
  if (Number(query.type) !== REFUND) {
    refuseAfterSale(db, isAsked ? asked : fail(400, '售后单不存在'), query.refuse_reason || fail(400, '请输入拒绝原因'))
    return done(null, '已拒绝退款')
  }
  const price = Number(query.price)
  if (isAsked) {
    if (price > asked.refund_price) fail(400, '退款金额不能大于申请金额')
    refund(db, asked, price)
  } else {
    const order = soldOrder(db, query.order_id, store_id)
    const opened = openedBy(db, order, query.order_id)
    if (!(price >= 0) || price > toCents(opened.pay_price - granted(db, opened))) fail(400, '退款金额不能大于支付金额')
    const parcel_sn = opened === order ? '' : opened.order_id
    refund(db, applyAfterSale(db, order, { apply_type: 4, reason: '商家主动退款', parcel_sn }, query.cart_ids), price)
  }
  return done(null, '退款成功')
})
