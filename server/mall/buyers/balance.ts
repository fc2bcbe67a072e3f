import { money } from '../../../src/mall/endpoints/money'
import type { PayType } from '../../../src/mall/endpoints/orders'
import { clockText, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { done, fail } from '../../core/handle'
import { handleMall } from '../handle'
import { moneyText, toCents } from '../money'
import { findPayable, payPage, takeMallPayments } from '../orders/payables'
import { buyerOf } from './buyerData'
import { commissionLeft } from './commission'

/** Money that comes in without an order for goods. */
interface Payment {
  order_id: string
  kind: 'recharge' | 'offline'
  uid: number
  price: number
  paid: 0 | 1
  pay_type: PayType
  add_time: number
}

declare module '../../core/db' {
  interface Db {
    mallSums: Payment[]
  }
}

seed('mallSums', [])

const packages = [50, 100, 200, 500, 1000].map((price, index) => ({ id: index + 1, price }))
const openFor = 1800
/** Who pays without an order gets a little off. */
const offlineShare = 0.98

function newSum(db: Db, fields: Pick<Payment, 'kind' | 'uid' | 'price'>) {
  const order_id = `${fields.kind === 'recharge' ? 'cz' : 'xx'}${clockText(unixNow()).replace(/\D/g, '')}${db.mallSums.length + 100}`
  db.mallSums.push({ order_id, paid: 0, pay_type: '', add_time: unixNow(), ...fields })
  return order_id
}

function takeSums(kind: Payment['kind'], types: PayType[], settled: (db: Db, payment: Payment) => void) {
  takeMallPayments(kind, (db, order_id) => {
    const payment = db.mallSums.find((each) => each.kind === kind && each.order_id === order_id)
    if (!payment) return undefined
    const { price, uid, paid, pay_type, add_time } = payment
    return {
      title: kind === 'recharge' ? '余额充值' : '线下支付',
      price,
      uid,
      paid,
      pay_type,
      types,
      stop_time: add_time + openFor,
      settle(way) {
        Object.assign(payment, { paid: 1, pay_type: way })
        settled(db, payment)
      },
      result: { order_pay_info: { type: 3 }, status: 0, couponList: [], giftList: [], prize_integral: 0, prize_exp: 0 },
    }
  })
}

takeSums('recharge', ['weixin', 'alipay'], (db, { uid, price }) => {
  const buyer = buyerOf(db, uid)
  buyer.now_money = toCents(buyer.now_money + price)
})

takeSums('offline', ['weixin', 'alipay', 'yue'], (db, { uid, price, pay_type }) => {
  const buyer = buyerOf(db, uid)
  if (pay_type === 'yue') buyer.now_money = toCents(buyer.now_money - price)
})

handleMall(money.getRechargeApi, ({ member, db }) => {
  return {
    user_now_money: moneyText(buyerOf(db, member.member_id).now_money),
    broken_commission: '0.00',
    commissionCount: moneyText(commissionLeft(db, member)),
    recharge_quota: packages.map(({ id, price }) => ({ id, price: moneyText(price) })),
    recharge_attention: ['充值后余额可用于商城购物，不能提现', '充值金额实时到账，如有延迟请联系客服', '充值记录可在订单中查询'],
    user_extract_balance_status: 0,
  }
})

const MOST = 50_000

function sumOf(typed: unknown) {
  const sum = toCents(Number(typed))
  return sum > 0 && sum <= MOST ? sum : fail(400, `请输入0.01至${MOST}元的金额`)
}

handleMall(money.rechargeAPi, ({ query, member, db }) => {
  const buyer = buyerOf(db, member.member_id)
  if (Number(query.type) === 1) {
    const sum = sumOf(query.price)
    if (sum > commissionLeft(db, member)) fail(400, '可转入佣金不足')
    buyer.taken_commission = toCents(buyer.taken_commission + sum)
    buyer.now_money = toCents(buyer.now_money + sum)
    return done({}, '转入成功')
  }
  const chosen = packages.find(({ id }) => id === Number(query.rechar_id))
  return { order_id: newSum(db, { kind: 'recharge', uid: buyer.uid, price: chosen?.price ?? sumOf(query.price) }) }
})

handleMall(money.orderOfflinePayType, ({ member, db }) => ({
  ali_pay_status: '1',
  pay_weixin_open: 1,
  yue_pay_status: 1,
  offline_pay_status: 1,
  site_name: '工地商城',
  now_money: moneyText(buyerOf(db, member.member_id).now_money),
}))

const priceOf = (sum: unknown) => toCents(sumOf(sum) * offlineShare)

handleMall(money.offlineCheckPrice, ({ query }) => ({ pay_price: moneyText(priceOf(query.pay_price)) }))

handleMall(money.offlineCreate, ({ query, member, db }) => {
  const price = priceOf(query.money)
  if (moneyText(price) !== moneyText(Number(query.price))) fail(400, '价格已变动，请重新确认')
  const { pay_type } = query
  const buyer = buyerOf(db, member.member_id)
  if (pay_type === 'yue' && buyer.now_money < price) return { status: 'PAY_DEFICIENCY', msg: '余额不足', result: {} }
  const order_id = newSum(db, { kind: 'offline', uid: buyer.uid, price })
  if (pay_type !== 'yue') {
    const jsConfig = { mweb_url: payPage(db, { order_id, from_type: 'offline' }, pay_type) }
    return { status: 'WECHAT_H5_PAY', msg: '前往支付', result: { order_id, jsConfig } }
  }
  findPayable(db, { order_id, from_type: 'offline' })!.settle(pay_type)
  return done({ status: 'SUCCESS', msg: '支付成功', result: { order_id } }, '支付成功')
})
