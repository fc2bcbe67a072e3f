import { beforeEach, describe, expect, test, vi } from 'vitest'
import '../../topics'
import { db, resetDb } from '../../core/db'
import { memberByPart } from '../../members/memberData'
import { isShortOfBuyers } from '../activities/groups'
import { buyerOf } from '../buyers/buyerData'
import { addCartLine, priceLine } from '../cart/cartData'
import { categoryNamed } from '../goods/categories'
import { goodsById } from '../goods/goodsData'
import { sumOf } from '../money'
import { agreeReturn, applyAfterSale, cancelAfterSale, refund, refuseAfterSale } from './afterSales'
import { asOrderRecord } from './answers'
import { deliverParcel, orderByNumber, ordersNow, payOrder, receiveOrder, repriceOrder, reviewLine, shipOrder, writeOffOrder } from './life'
import { choiceOf, linesToOrder, placeOrder } from './placing'
import { priceOrder } from './pricing'

const worker = () => memberByPart(db, 'worker')
const uid = () => worker().member_id

beforeEach(() => {
  resetDb()
  db.heldCoupons = []
  Object.assign(buyerOf(db, uid()), { now_money: 10_000, integral: 1000, is_money_level: 0 })
})

/** Puts goods of a department into the cart, at this price and with this stock. */
function put(department: string, price: number, cart_num = 1, { store_id = 1, stock = 100, vip_price = 0 } = {}) {
  const taken = db.cartLines.map(({ product_id }) => product_id)
  const goods = db.goods.find(
    ({ id, cate_ids, is_show }) => is_show && !taken.includes(id) && cate_ids.includes(categoryNamed(department).id),
  )!
  goods.store_id = store_id
  const [spec] = goods.specs
  Object.assign(spec, { price, vip_price, stock })
  return {
    goods,
    spec,
    line: addCartLine(db, { uid: uid(), product_id: goods.id, unique: spec.unique, cart_num, is_new: 0, activity_id: 0 }),
  }
}

const hold = (coupon_id: number) => db.heldCoupons.push({ id: 1, uid: uid(), coupon_id, end_time: Infinity, order_id: 0 })

function order(...lines: { line: { id: number } }[]) {
  const form = { cartId: lines.map(({ line }) => line.id).join(','), addressId: 301, delivery_type: 1, mark: '' }
  const { pay_price } = priceOrder(db, uid(), linesToOrder(db, uid(), form.cartId), choiceOf(form))
  return placeOrder(db, worker(), { ...form, pay_price })
}

function paidOrder(...lines: { line: { id: number } }[]) {
  const placed = order(...lines)
  payOrder(db, placed, 'yue')
  return placed
}

describe('the sums of an order', () => {
  test.each([
    ['postage for little', () => put('管材管件', 20, 2), {}, { total_price: 40, pay_postage: 8, pay_price: 48 }],
    ['none for more', () => put('管材管件', 49.5, 2), {}, { pay_postage: 0, pay_price: 99 }],
    ['none when fetched', () => put('管材管件', 20), { delivery_type: 2 }, { pay_postage: 0, pay_price: 20 }],
    [
      'a promotion',
      () => put('安全防护', 33.3, 3),
      {},
      { total_price: 99.9, promotions_detail: [{ title: '满99减10', promotions_price: 10 }], pay_price: 89.9 },
    ],
    ['the best coupon', () => (hold(21), put('管材管件', 100)), {}, { coupon_price: 10, pay_price: 90 }],
    ['no coupon when none is wanted', () => (hold(21), put('管材管件', 100)), { noCoupon: 1 }, { coupon_price: 0, pay_price: 100 }],
    ['a coupon for other goods', () => (hold(23), put('管材管件', 200)), {}, { coupon_price: 0, pay_price: 200 }],
    ['a discount', () => (hold(24), put('电动工具', 400)), {}, { coupon_price: 40, pay_price: 330 }],
    ['points', () => put('管材管件', 100), { useIntegral: 1 }, { deduction_price: 10, pay_integral: 1000, pay_price: 90 }],
    [
      'points for half at most',
      () => put('管材管件', 10, 1),
      { useIntegral: 1, delivery_type: 2 },
      { deduction_price: 5, pay_integral: 500, pay_price: 5 },
    ],
    [
      'the member price',
      () => ((buyerOf(db, uid()).is_money_level = 1), put('管材管件', 100, 2, { vip_price: 90.1 })),
      {},
      { total_price: 180.2, vip_true_price: 19.8, pay_price: 180.2 },
    ],
  ])('%s', (_, prepare, choice, sums) => {
    const { line } = prepare()
    expect(priceOrder(db, uid(), [priceLine(db, line)], choiceOf(choice))).toMatchObject(sums)
  })
})

describe('an order is refused', () => {
  const submit = (line: { id: number }, pay_price: number) =>
    placeOrder(db, worker(), { cartId: line.id, addressId: 301, delivery_type: 1, pay_price })

  test.each([
    ['when the price has changed', 100, 1, 'price', 110, '价格已变动，请重新确认'],
    ['when too few are left', 100, 5, 'stock', 4, '库存不足'],
  ] as const)('%s', (_, price, count, field, value, message) => {
    const { line, spec } = put('管材管件', price, count)
    spec[field] = value
    expect(() => submit(line, price * count)).toThrow(message)
    expect(ordersNow(db)[0]?.goods[0]?.cart_id).not.toBe(line.id)
  })

  test('for goods taken off the shelf, and a second time', () => {
    const { line, goods } = put('管材管件', 100)
    goods.is_show = 0
    expect(() => submit(line, 100)).toThrow('商品已下架')
    goods.is_show = 1
    submit(line, 100)
    expect(() => submit(line, 100)).toThrow('购物车商品已失效')
  })
})

describe('an order', () => {
  test('gives back everything when its time has run out', () => {
    hold(21)
    const { line, spec } = put('管材管件', 100, 3)
    const form = { cartId: line.id, addressId: 301, useIntegral: 1 }
    const placed = placeOrder(db, worker(), { ...form, pay_price: 280 })
    expect([spec.stock, buyerOf(db, uid()).integral, db.heldCoupons[0]?.order_id]).toEqual([97, 0, placed.id])

    vi.setSystemTime(placed.stop_time * 1000)
    expect(orderByNumber(db, placed.order_id)?.status).toBe(-2)
    vi.useRealTimers()
    expect([spec.stock, buyerOf(db, uid()).integral, db.heldCoupons[0]?.order_id]).toEqual([100, 1000, 0])
    expect(() => payOrder(db, placed, 'yue')).toThrow('订单已关闭')
  })

  test('is parted by store when it is paid, to the cent', () => {
    const placed = paidOrder(put('安全防护', 33.35, 3), put('水泥砂浆', 0.07, 1, { store_id: 2 }), put('钢材', 19.99, 1, { store_id: 3 }))
    const parts = db.mallOrders.slice(0, 3)
    expect(parts.map(({ store_id, goods }) => [store_id, goods.length])).toEqual([
      [1, 1],
      [2, 1],
      [3, 1],
    ])
    expect(sumOf(parts, ({ pay_price }) => pay_price)).toBe(110.11)
    expect(sumOf(parts, ({ promotions_detail }) => promotions_detail[0]!.promotions_price)).toBe(10)
    expect(parts.map(({ total_price }) => total_price)).toEqual([100.05, 0.07, 19.99])
    expect(parts[0]).toBe(placed)
    expect(buyerOf(db, uid()).now_money).toBe(9889.89)
  })

  test('costs what the seller has made of it, also in parts', () => {
    const placed = order(put('管材管件', 100), put('钢材', 50, 1, { store_id: 3 }))
    repriceOrder(placed, 120)
    repriceOrder(placed, 110)
    repriceOrder(placed, 126)
    payOrder(db, placed, 'yue')
    expect(sumOf(db.mallOrders.slice(0, 2), ({ pay_price }) => pay_price)).toBe(126)
  })

  test('is sent in parts, received, reviewed', () => {
    const placed = paidOrder(put('管材管件', 100, 3))
    const { cart_id } = placed.goods[0]!
    const parcel = { delivery_type: 'express', delivery_name: '顺丰速运', delivery_id: 'SF1' } as const
    expect(() =>
      shipOrder(placed, {
        ...parcel,
        goods: [
          { cart_id, cart_num: 2 },
          { cart_id, cart_num: 2 },
        ],
      }),
    ).toThrow('发货数量超出')
    shipOrder(placed, { ...parcel, goods: [{ cart_id, cart_num: 2 }] })
    expect(placed.status).toBe(4)
    expect(() => receiveOrder(placed)).toThrow('还没有全部发货')
    shipOrder(placed, parcel)
    expect(placed.parcels.map(({ goods }) => goods[0]?.cart_num)).toEqual([2, 1])
    receiveOrder(placed)
    reviewLine(placed, cart_id)
    expect(placed.status).toBe(3)
  })

  test('has parcels with a price, a state and a tracking number of their own, to the cent', () => {
    const bought = put('安全防护', 33.35, 3)
    const placed = paidOrder(bought, put('钢材', 0.1))
    const parcel = (delivery_id: string) => ({ delivery_type: 'express', delivery_name: '顺丰速运', delivery_id }) as const
    for (const [place, id] of ['SF1', 'SF2'].entries())
      shipOrder(placed, { ...parcel(id), goods: [{ cart_id: bought.line.id, cart_num: 1 + place }] })
    shipOrder(placed, parcel('SF3'))
    deliverParcel(placed, placed.parcels[0]!)
    const parcels = placed.parcels.map(({ order_id }) => asOrderRecord(db, placed, order_id))
    expect(parcels.slice(0, 2)).toMatchObject([
      { delivery_id: 'SF1', _status: { _title: '待评价' }, pay_price: '30.02' },
      { delivery_id: 'SF2', _status: { _title: '待收货' } },
    ])
    expect(sumOf(parcels, ({ pay_price }) => Number(pay_price))).toBe(placed.pay_price)
  })

  test('is written off piece by piece', () => {
    const { line } = put('管材管件', 100, 2)
    const placed = placeOrder(db, worker(), { cartId: line.id, delivery_type: 2, store_id: 1, pay_price: 200 })
    payOrder(db, placed, 'yue')
    writeOffOrder(placed, [{ cart_id: line.id, cart_num: 1 }])
    expect(placed.status).toBe(5)
    expect(() => writeOffOrder(placed, [{ cart_id: line.id, cart_num: 2 }])).toThrow('核销数量超出')
    writeOffOrder(placed)
    expect(placed.status).toBe(2)
  })
})

test('who has paid for a group that never fills gets all of it back, once', () => {
  const { id: activity_id, product_id } = db.mallActivities.find(({ type }) => type === 3)!
  const [{ unique }] = goodsById(db, product_id)!.specs
  const line = addCartLine(db, { uid: uid(), product_id, unique, cart_num: 3, is_new: 1, activity_id })
  const placed = paidOrder({ line })
  expect([isShortOfBuyers(db, placed), buyerOf(db, uid()).now_money < 10_000]).toEqual([true, true])
  applyAfterSale(db, placed, { apply_type: 1, reason: '不想要了' }, [{ cart_id: line.id, cart_num: 1 }])

  vi.setSystemTime(Date.now() + 48 * 3_600_000)
  ordersNow(db)
  expect([orderByNumber(db, placed.order_id)?.status, buyerOf(db, uid()).now_money]).toEqual([-1, 10_000])
  vi.useRealTimers()
})

describe('an after-sale', () => {
  const application = { apply_type: 2, reason: '商品破损' } as const

  test('brings back the share of what was paid, and the rest with the last pieces', () => {
    const bought = put('安全防护', 33.35, 3)
    const placed = paidOrder(bought)
    const pieces = (cart_num: number) => [{ cart_id: bought.line.id, cart_num }]
    const first = applyAfterSale(db, placed, application, pieces(1))
    expect(first.refund_price).toBe(30.02)
    expect(() => applyAfterSale(db, placed, application, pieces(3))).toThrow('超出可退数量')
    expect(() => refund(db, first, 90.06)).toThrow('不能大于')
    agreeReturn(first)
    refund(db, first)
    expect(() => refund(db, first)).toThrow('已变化')

    refund(db, applyAfterSale(db, placed, application))
    expect([placed.status, buyerOf(db, uid()).now_money, bought.spec.stock]).toEqual([-1, 10_000, 100])
  })

  test.each([
    ['refused', (afterSale: ReturnType<typeof applyAfterSale>) => refuseAfterSale(db, afterSale, '已使用')],
    ['taken back', (afterSale: ReturnType<typeof applyAfterSale>) => cancelAfterSale(db, afterSale)],
  ])('can be asked for again once %s', (_, end) => {
    const placed = paidOrder(put('管材管件', 100, 2))
    end(applyAfterSale(db, placed, application))
    expect(applyAfterSale(db, placed, application).refund_price).toBe(200)
  })
})
