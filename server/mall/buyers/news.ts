import { buyer } from '../../../src/mall/endpoints/buyer'
import { clockText, day, dayOf, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { memberByPart } from '../../members/memberData'
import { handleMall } from '../handle'
import { ordersNow } from '../orders/life'
import { rowsOf } from '../paging'

interface Message {
  id: number
  uid: number
  title: string
  content: string
  time: number
  is_read: 0 | 1
}

declare module '../../core/db' {
  interface Db {
    buyerMessages: Message[]
  }
}

const first = [
  ['订单已发货', '您购买的手电钻已由顺丰速运发出，预计明天送达项目部，请保持电话畅通。'],
  ['优惠券即将到期', '您有一张满300减30的优惠券将在3天后到期，记得使用。'],
  ['安全防护季开始了', '安全帽、反光衣、劳保鞋满99减10，量大可开专票。'],
  ['售后已同意', '商家已同意您的退货申请，请在7天内寄回商品并填写快递单号。'],
]

seed('buyerMessages', [], (db) => {
  const uid = memberByPart(db, 'worker').member_id
  db.buyerMessages = first.map(([title, content], place) => ({
    id: place + 1,
    uid,
    title: title!,
    content: content!,
    time: unixNow() - place * 2 * day - 4000,
    is_read: place > 1 ? 1 : 0,
  }))
})

export const unreadOf = (db: Db, uid: number) => db.buyerMessages.filter((message) => message.uid === uid && !message.is_read).length

handleMall(buyer.getMessages, ({ query, member, db }) =>
  rowsOf(
    db.buyerMessages.filter(({ uid }) => uid === member.member_id),
    query,
  ).map(({ id, title, content, time, is_read }) => ({ id, title, content, add_time: clockText(time).slice(0, 16), is_read })),
)

handleMall(buyer.getMessage, ({ query, member, db }) => {
  const message = db.buyerMessages.find(({ id, uid }) => id === Number(query.id) && uid === member.member_id) ?? fail(400, '消息不存在')
  message.is_read = 1
  return { title: message.title, content: message.content, add_time: clockText(message.time).slice(0, 16) }
})

/** Experience comes with each payment, and goes with what is refunded. */
handleMall(buyer.getExperienceList, ({ query, member, db }) => {
  const entries = ordersNow(db)
    .filter((order) => order.uid === member.member_id && order.paid)
    .map((order) => ({
      id: order.id,
      time: order.pay_time,
      title: '购物获得经验',
      pm: 1,
      number: order.give_exp || Math.floor(order.pay_price),
    }))
    .sort((one, other) => other.time - one.time)
  const days = [...new Set(entries.map(({ time }) => dayOf(time)))]
  return rowsOf(days, query).map((time) => ({
    time,
    list: entries.filter((entry) => dayOf(entry.time) === time).map(({ time: at, ...entry }) => ({ ...entry, add_time: clockText(at) })),
  }))
})
