import { endpoints } from '../../src/api/endpoints/all'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { idList } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { ownRow } from '../core/rows'
import type { Member } from '../members/memberData'
import { takePayments } from '../orders/payments'
import { areaById } from '../places/areas'
import { ownPost } from './posts'
import { type Draft, newPromotion, type Promotion } from './promotionData'
import { chosenArea } from './resumeData'
import { findResume } from './rows'

const { work } = endpoints

const topPrices = [
  { top_id: 1, top_type: 1, top_price: '3.90', top_underline_price: '9.90', top_duration: 1, show_hour: 1 },
  { top_id: 2, top_type: 1, top_price: '9.90', top_underline_price: '29.90', top_duration: 3, show_hour: 0 },
  { top_id: 3, top_type: 1, top_price: '19.90', top_underline_price: '69.90', top_duration: 7, show_hour: 0 },
  { top_id: 4, top_type: 2, top_price: '9.90', top_underline_price: '19.90', top_duration: 1, show_hour: 1 },
  { top_id: 5, top_type: 2, top_price: '26.00', top_underline_price: '59.00', top_duration: 3, show_hour: 0 },
  { top_id: 6, top_type: 2, top_price: '56.00', top_underline_price: '138.00', top_duration: 7, show_hour: 0 },
]

const messagePrices = [['19.90', '39.90', 100] as const, ['49.00', '99.00', 300] as const, ['128.00', '299.00', 1000] as const].map(
  ([price, underline, num], index) => ({
    job_msg_price_id: index + 1,
    job_msg_price_price: price,
    job_msg_price_underline_price: underline,
    job_msg_price_num: num,
  }),
)

handle(work.getOrderTopConfigList, ({ query }) => topPrices.filter(({ top_type }) => top_type === Number(query.top_type)))

handle(work.get_msg_price, () => messagePrices)

const topPriceOf = ({ price_id }: Promotion) => topPrices.find(({ top_id }) => top_id === price_id)!
const messagePriceOf = ({ price_id }: Promotion) => messagePrices.find(({ job_msg_price_id }) => job_msg_price_id === price_id)!

function order(db: Db, member: Member, draft: Draft) {
  if (draft.order_type === 2) {
    if (ownPost(db, member, draft.source_id).status !== 1) fail(100, '职位已关闭')
  } else if (findResume(db, draft.source_id)?.member_id !== member.member_id) fail(100, '简历不存在')
  return newPromotion(db, member, draft).id
}

handle(work.top_order_commit, ({ query, member, db }) => {
  const order_type = Number(query.order_type) === 2 ? 2 : 1
  const price =
    topPrices.find((each) => each.top_id === Number(query.top_id) && each.top_type === order_type) ?? fail(100, '请选择加急时长')
  const areas = idList(query.area_ids)
    .filter((id) => areaById.has(id))
    .map(chosenArea)
  if (!areas.length) fail(100, '请选择加急范围')
  return {
    order_id: order(db, member, {
      kind: 'top',
      order_type,
      source_id: Number(query.source_id),
      price_id: price.top_id,
      areas,
    }),
  }
})

handle(work.msg_create_order, ({ query, member, db }) => {
  const price_id = Number(query.job_msg_price_id)
  if (!messagePrices.some(({ job_msg_price_id }) => job_msg_price_id === price_id)) fail(100, '请选择群发人数')
  return {
    job_msg_order_id: order(db, member, {
      kind: 'msg',
      order_type: 2,
      source_id: Number(query.job_position_id),
      price_id,
      areas: [],
    }),
  }
})

const ownOrder = (db: Db, member: Member, id: unknown) => ownRow(db.promotions, member, id, '订单不存在')

/** The payment has come in: a pin begins, or goes on for longer. */
function settle(db: Db, promotion: Promotion) {
  promotion.pay_status = 20
  if (promotion.kind === 'msg') return
  const item = promotion.order_type === 2 ? db.posts.find(({ id }) => id === promotion.source_id)! : findResume(db, promotion.source_id)!
  item.pinned_until = Math.max(item.pinned_until, unixNow()) + topPriceOf(promotion).top_duration * day
  if ('last_order_area_list' in item) item.last_order_area_list = promotion.areas
}

const beginPayment = takePayments('promotion', (db, id) => {
  const promotion = db.promotions.find((each) => each.id === id)
  return (
    promotion && {
      title: promotion.kind === 'top' ? '加急置顶' : '群发职位',
      price: promotion.kind === 'top' ? topPriceOf(promotion).top_price : messagePriceOf(promotion).job_msg_price_price,
      isPaid: promotion.pay_status === 20,
      settle: () => settle(db, promotion),
    }
  )
})

handle(work.top_order_pay, ({ query, member, db }) => beginPayment(ownOrder(db, member, query.order_id).id))
handle(work.msg_order_pay, ({ query, member, db }) => beginPayment(ownOrder(db, member, query.job_msg_order_id).id))

handle(work.top_order_info, ({ query, member, db }) => ({ pay_status: ownOrder(db, member, query.order_id).pay_status }))
handle(work.msg_get_order_info, ({ query, member, db }) => ({ pay_status: ownOrder(db, member, query.job_msg_order_id).pay_status }))

handle(work.getLastOrderInfo, ({ query, member, db }) => {
  const post = ownPost(db, member, query.pid)
  return (
    db.promotions
      .filter(
        ({ kind, order_type, source_id, pay_status }) => kind === 'top' && order_type === 2 && source_id === post.id && pay_status === 20,
      )
      .at(-1)?.areas ?? []
  )
})

/** Paid orders of a month, as "2025-09". */
const paidIn = (db: Db, member: Member, kind: Promotion['kind'], month: string) =>
  db.promotions
    .filter(
      (each) =>
        each.member_id === member.member_id &&
        each.kind === kind &&
        each.pay_status === 20 &&
        clockText(each.create_time).startsWith(month),
    )
    .reverse()

const kindOf = (db: Db, { order_type, source_id }: Promotion) =>
  order_type === 2 ? db.posts.find(({ id }) => id === source_id)?.position_type : undefined

handle(work.get_order_list, ({ query, member, db }) => {
  const orders = paidIn(db, member, 'top', query.top_date)
  return {
    total_top_count: orders.length,
    total_top_duration: orders.reduce((sum, each) => sum + topPriceOf(each).top_duration, 0),
    order_list: pageOf(
      orders.map((each) => ({
        order_id: each.id,
        order_type: each.order_type,
        position_type: kindOf(db, each),
        source_id: each.source_id,
        work_city: each.areas,
        top_price: topPriceOf(each).top_price,
        top_duration: topPriceOf(each).top_duration,
        expire_time: each.create_time + topPriceOf(each).top_duration * day,
        create_time: each.create_time,
        job_msg_order_payment_code: 'alipay_app',
      })),
      query,
    ),
  }
})

handle(work.job_msg_order_list, ({ query, member, db }) => {
  const orders = paidIn(db, member, 'msg', query.msg_date)
  return {
    total_msg_order_count: orders.length,
    total_msg_order_num: orders.reduce((sum, each) => sum + messagePriceOf(each).job_msg_price_num, 0),
    order_list: pageOf(
      orders.map((each) => ({
        job_msg_order_id: each.id,
        job_msg_order_identity: '招聘者',
        job_position_id: each.source_id,
        order_type: each.order_type,
        position_type: kindOf(db, each),
        job_msg_order_price: messagePriceOf(each).job_msg_price_price,
        job_msg_order_num: messagePriceOf(each).job_msg_price_num,
        job_msg_order_pay_time: each.create_time,
        job_msg_order_payment_code: 'alipay_app',
      })),
      query,
    ),
  }
})
