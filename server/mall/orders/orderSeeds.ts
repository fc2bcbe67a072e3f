import { day, hour, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import type { Random } from '../../core/random'
import { type Member, memberByPart } from '../../members/memberData'
import { areaById } from '../../places/areas'
import { addressText, inventAddress } from '../buyers/buyerData'
import { priceLine } from '../cart/cartData'
import type { StoredGoods } from '../goods/goodsData'
import { agreeReturn, applyAfterSale, refund, refuseAfterSale, sendBack } from './afterSales'
import { receiveOrder, shipOrder, unsent, writeOffOrder } from './life'
import { askedOf } from './askedFields'
import type { AfterSale, MallOrder } from './orderData'
import { asOrderLine, invoiceFor, newOrder } from './placing'
import { priceOrder } from './pricing'
import { shopById } from '../shops/shopData'

/** How far an order has come. */
type Stage = 'unpaid' | 'closed' | 'offline' | 'toShip' | 'partlySent' | 'sent' | 'received' | 'reviewed' | 'toFetch' | 'fetched'

const unpaidStages: Stage[] = ['unpaid', 'closed', 'offline']
const storeStages: Stage[] = ['toFetch', 'fetched']

interface Wanted {
  member: Member
  store_id: number
  stage: Stage
  daysAgo: number
  /** Else some goods of the store. */
  goods?: StoredGoods[]
  shipping_type?: 1 | 3
  placed_by?: number
}

const carriers: [name: string, letters: string][] = [
  ['顺丰速运', 'SF'],
  ['中通快递', 'ZT'],
  ['德邦物流', 'DPK'],
]

function addOrder(db: Db, random: Random, { member, store_id, stage, daysAgo, goods, shipping_type = 1, placed_by = 0 }: Wanted) {
  const ofStore = db.goods.filter((each) => each.store_id === store_id && each.product_type === 0)
  const chosen = goods ?? random.some(ofStore, random.pick([1, 1, 2, 3]))
  const uid = member.member_id
  const lines = chosen.map(({ id, specs }, place) =>
    priceLine(db, {
      id: 100_000 + db.mallOrders.length * 10 + place,
      uid,
      product_id: id,
      unique: random.pick(specs).unique,
      cart_num: goods ? 1 : random.pick([1, 2, 2, 5, 10, 20]),
      is_new: 0,
      activity_id: 0,
    }),
  )

  const now = unixNow()
  const sinceMidnight = (now + 8 * hour) % day
  const ago = random.int(90, daysAgo ? day : Math.max(sinceMidnight, 90))
  const add_time = now - (stage === 'unpaid' ? random.int(60, 900) : daysAgo * day + ago)
  const isFetched = storeStages.includes(stage)
  // A store's driver stays in its city.
  const city = shipping_type === 3 ? areaById.get(shopById(db, store_id)!.city_id)!.area_name : member.city
  const address = inventAddress(random, { ...member, city }, '项目部')
  const paid = unpaidStages.includes(stage) ? 0 : 1
  const { product_type, reservation_type } = chosen[0]!
  const { coupon: _coupon, ...sums } = priceOrder(db, uid, lines, {
    delivery_type: isFetched ? 2 : shipping_type,
    noCoupon: true,
    useIntegral: false,
  })
  const order = newOrder(db, {
    uid,
    placed_by,
    store_id,
    add_time,
    goods: lines.map(asOrderLine),
    real_name: member.nickname,
    user_phone: member.member_mobile,
    ...(!isFetched && {
      user_address: addressText({ ...address, id: 0, is_default: 0 }),
      longitude: address.longitude,
      latitude: address.latitude,
    }),
    ...sums,
    shipping_type: isFetched ? 2 : shipping_type,
    product_type,
    reservation_type,
    type: product_type === 5 ? 11 : 0,
    paid,
    pay_type: paid ? random.pick(['weixin', 'weixin', 'alipay', 'yue']) : stage === 'offline' ? 'offline' : '',
    pay_time: paid && add_time + random.int(10, 300),
    custom_form: askedOf(chosen[0]!).map((field) => ({ ...field, value: '1' })),
    mark: random.pick(['', '', '', '送到工地北门，提前打电话', '请开发票', '急用，尽快发货']),
  })
  db.mallOrders.push(order)
  bring(db, order, stage, random)
}

function bring(db: Db, order: MallOrder, stage: Stage, random: Random) {
  const sent_time = Math.min(order.pay_time + 5 * hour, unixNow() - 30)
  const [carrier, letters] = random.pick(carriers)
  const parcel =
    order.shipping_type === 3
      ? { delivery_type: 'send' as const, ...driverOf(db, order.store_id), sent_time }
      : {
          delivery_type: 'express' as const,
          delivery_name: carrier,
          delivery_id: `${letters}${random.int(10 ** 9, 10 ** 10 - 1)}`,
          sent_time,
        }

  if (stage === 'closed') order.status = -2
  if (stage === 'partlySent') {
    const { cart_id, cart_num } = order.goods[0]!
    shipOrder(order, { ...parcel, goods: [{ cart_id, cart_num: Math.ceil(cart_num / 2) }] })
  }
  if (['sent', 'received', 'reviewed'].includes(stage)) shipOrder(order, parcel)
  if (['received', 'reviewed'].includes(stage)) receiveOrder(order)
  if (stage === 'fetched') writeOffOrder(order)
  if (order.received_time) order.received_time = Math.min(sent_time + 2 * day, unixNow() - 20)
  for (const parcel of order.parcels) if (parcel.received_time) parcel.received_time = order.received_time
  if (stage === 'reviewed') {
    order.status = 3
    for (const line of order.goods) line.is_reply = 1
  }
  // Some invoices come back: whom they name was wrong.
  if (['reviewed', 'fetched'].includes(stage)) {
    order.invoice = invoiceFor(db, order.uid, db.invoiceHeaders.find(({ uid }) => uid === order.uid)?.id)
    order.is_invoice = !order.invoice ? 0 : stage === 'fetched' ? -1 : 1
  }
}

/** Of stores in which nobody logs in only the phone is known. */
function driverOf(db: Db, store_id: number) {
  const driver = db.shopClerks.find((clerk) => clerk.is_driver && clerk.store_id === store_id)
  return driver
    ? { driver_uid: driver.uid, delivery_name: driver.staff_name, delivery_id: driver.phone }
    : { driver_uid: 0, delivery_name: '门店配送员', delivery_id: shopById(db, store_id)!.phone }
}

const everyStage: Stage[] = ['unpaid', 'toShip', 'partlySent', 'sent', 'toFetch', 'received', 'received', 'reviewed', 'fetched', 'closed']
const usualStages: Stage[] = ['toShip', 'sent', 'received', 'reviewed', 'reviewed', 'toFetch', 'fetched', 'closed']

seed('mallOrders', [], (db, random) => {
  const own = ['worker', 'employer'] as const
  for (const part of own) {
    const member = memberByPart(db, part)
    for (const [place, stage] of everyStage.entries())
      addOrder(db, random, { member, store_id: (place % 5) % 2 ? 0 : 1, stage, daysAgo: place * 3 })
  }
  const worker = memberByPart(db, 'worker')
  for (const goods of db.goods.filter(({ product_type }) => [4, 5, 6].includes(product_type)).slice(1, 9)) {
    addOrder(db, random, { member: worker, store_id: 1, stage: 'toFetch', daysAgo: 8, goods: [goods] })
  }

  const others = db.members.filter(({ member_id, part }) => !part && db.buyers.some(({ uid }) => uid === member_id))
  const { member_id: admin } = memberByPart(db, 'mallAdmin')
  for (let count = 0; count < 170; count++) {
    const store_id = random.pick([1, 1, 1, 0, 0, 2, 3, 4, 5, 6, 7, 9])
    // Some each day of the last week, still under way.
    const isLate = count < 30
    const daysAgo = isLate ? count % 7 : random.int(0, 60)
    const stage =
      isLate || daysAgo < 3
        ? random.pick<Stage>(['toShip', 'toShip', 'partlySent', 'sent', 'toFetch', 'offline', 'received'])
        : random.pick(usualStages)
    addOrder(db, random, {
      member: random.pick(others),
      store_id,
      stage,
      daysAgo,
      shipping_type: store_id && random.chance(0.4) ? 3 : 1,
      placed_by: count % 15 ? 0 : admin,
    })
  }
  for (const stage of ['sent', 'received', 'sent', 'sent', 'received', 'sent', 'received', 'sent'] as const) {
    addOrder(db, random, { member: random.pick(others), store_id: 1, stage, daysAgo: 0, shipping_type: 3 })
  }
  db.mallOrders.sort((one, other) => other.add_time - one.add_time)
})

const reasons = ['商品破损', '尺码不合适', '拍错了，重新购买', '与描述不符', '工期有变，不需要了']

/** Each brings an after-sale to another state. */
const outcomes: ((db: Db, afterSale: AfterSale) => void)[] = [
  () => {},
  (_, afterSale) => agreeReturn(afterSale),
  (_, afterSale) => {
    agreeReturn(afterSale)
    sendBack(afterSale, {
      refund_express_name: '中通快递',
      refund_express: `ZT75${afterSale.id}0318`,
      refund_goods_explain: '包装完好',
      refund_goods_img: ['/images/site/4.png'],
    })
  },
  (db, afterSale) => refund(db, afterSale),
  (db, afterSale) => refuseAfterSale(db, afterSale, '商品已使用，影响二次销售'),
]

/** They count on their orders what goes back. */
seed('afterSales', [], (db, random) => {
  const received = db.mallOrders.filter(({ status, product_type }) => status === 2 && product_type === 0)
  const ofMember = (part: 'worker' | 'employer') => received.filter(({ uid }) => uid === memberByPart(db, part).member_id).slice(1)
  const others = random.some(
    received.filter(({ uid }) => !db.members.find(({ member_id }) => member_id === uid)?.part),
    14,
  )
  for (const [place, order] of [...ofMember('worker'), ...ofMember('employer'), ...others].entries()) {
    const outcome = outcomes[place % outcomes.length]!
    const { cart_id } = order.goods[0]!
    const application = {
      apply_type: 2 as const,
      reason: random.pick(reasons),
      refund_explain: '请尽快处理',
      refund_img: [`/images/site/${place}.png`],
    }
    outcome(db, applyAfterSale(db, order, application, [{ cart_id, cart_num: 1 }]))
  }
  const toShip = db.mallOrders.filter((order) => order.status === 0 && order.paid && order.shipping_type === 1 && order.goods.some(unsent))
  for (const order of toShip.slice(-4)) applyAfterSale(db, order, { apply_type: 1, reason: '工期有变，不需要了' })
})
