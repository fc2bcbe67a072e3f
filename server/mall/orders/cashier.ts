import { orders, type PaidThing } from '../../../src/mall/endpoints/orders'
import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { groupStatus } from '../activities/groups'
import { signatureOf } from '../../orders/payments'
import { buyerOf } from '../buyers/buyerData'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { orderByNumber, payOrder } from './life'
import { findPayable, isTooLate, payPage, takeMallPayments } from './payables'

const types = [
  { value: 'weixin', name: '微信支付', title: '使用微信快捷支付' },
  { value: 'alipay', name: '支付宝支付', title: '使用支付宝支付' },
  { value: 'yue', name: '余额支付', title: '' },
  { value: 'offline', name: '线下支付', title: '到店付款或转账，由商家确认' },
].map((type) => ({ ...type, icon: `/images/pay/${type.value}.svg` }))

takeMallPayments('', (db, order_id) => {
  const order = orderByNumber(db, order_id)
  if (!order) return undefined
  const coupon = db.coupons.find(({ id }) => id === order.give_coupon_id)
  return {
    title: '商城订单',
    price: order.pay_price,
    uid: order.uid,
    paid: order.paid,
    pay_type: order.pay_type,
    types: types.map(({ value }) => value),
    stop_time: order.status === -2 ? 0 : order.stop_time,
    settle: (pay_type) => payOrder(db, order, pay_type),
    result: {
      order_pay_info: { type: 0, pink_id: order.pink_id, pinkStatus: groupStatus(db, order) },
      status: 0,
      couponList: coupon ? [{ coupon_price: coupon.coupon_price, use_min_price: coupon.use_min_price }] : [],
      giftList: [],
      prize_integral: order.paid && order.give_integral,
      prize_exp: order.give_exp,
    },
  }
})

/** As Alipay has it: a form that sends itself, in whose values only apostrophes are escaped. */
function alipayForm(page: string, out_trade_no: string, title: string) {
  const biz_content = JSON.stringify({ out_trade_no, subject: `'${title}'` })
  const fields = Object.entries({ biz_content, sign: signatureOf(biz_content) }).map(
    ([name, value]) => `<input type='hidden' name='${name}' value='${value.replace(/'/g, '&apos;')}'/>`,
  )
  return `<form id='alipaysubmit' name='alipaysubmit' action='${page}' method='POST'>${fields.join('')}<input type='submit' value='ok' style='display:none;'></form>`
}

function ownPayable(db: Db, { member_id }: Member, thing: PaidThing) {
  const payable = findPayable(db, thing)
  return payable?.uid === member_id ? payable : fail(400, '订单不存在')
}

handleMall(orders.getCashier, ({ query, member, db }) => {
  const payable = ownPayable(db, member, query)
  if (payable.paid) fail(400, '订单已支付')
  if (isTooLate(payable)) fail(400, '订单已关闭，无法支付')
  return {
    payPriceShow: moneyText(payable.price),
    invalidTime: payable.stop_time,
    now_money: moneyText(buyerOf(db, member.member_id).now_money),
    payTypeList: types.filter(({ value }) => payable.types.includes(value)),
  }
})

handleMall(orders.postOrderPay, ({ query, member, db }) => {
  const payable = ownPayable(db, member, query)
  const { pay_type } = query
  if (payable.paid) fail(400, '订单已支付')
  if (isTooLate(payable)) fail(400, '订单已关闭，无法支付')
  if (!payable.types.includes(pay_type)) fail(400, '请选择支付方式')

  const result = { order_id: query.order_id }
  if (pay_type === 'yue' || payable.price === 0) {
    if (pay_type === 'yue' && buyerOf(db, member.member_id).now_money < payable.price)
      return { status: 'PAY_DEFICIENCY', msg: '余额不足', result }
    payable.settle(pay_type)
    return done({ status: 'SUCCESS', msg: '支付成功', result }, '支付成功')
  }
  if (pay_type === 'offline') {
    orderByNumber(db, query.order_id)!.pay_type = pay_type
    return done({ status: 'SUCCESS', msg: '订单创建成功', result }, '订单创建成功')
  }
  const page = payPage(db, query, pay_type)
  if (pay_type === 'weixin') return { status: 'WECHAT_H5_PAY', result: { ...result, jsConfig: { mweb_url: page } } }
  return { status: 'ALIPAY_PAY', result, formContent: alipayForm(page, query.order_id, payable.title) }
})

handleMall(orders.getPayState, ({ query, member, db }) => {
  const payable = ownPayable(db, member, query)
  return { status: payable.paid ? ('SUCCESS' as const) : 0, time: isTooLate(payable) ? 0 : Math.max(payable.stop_time - unixNow(), 1) }
})

handleMall(orders.getPayResult, ({ query, member, db }) => {
  const { paid, pay_type, result } = ownPayable(db, member, query)
  return { ...result, order_pay_info: { ...result.order_pay_info, paid, pay_type } }
})
