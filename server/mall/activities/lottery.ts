import { activities } from '../../../src/mall/endpoints/activities'
import { day } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { done, fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { buyerOf } from '../buyers/buyerData'
import { handleMall } from '../handle'
import { orderByNumber } from '../orders/life'

interface Win {
  id: number
  uid: number
  order_id: string
  type: number
  prize: number
  /** The buyer's address; 0 while it isn't claimed. */
  address_id: number
}

declare module '../../core/db' {
  interface Db {
    lotteryWins: Win[]
  }
}

seed('lotteryWins', [])

const AFTER_REVIEW = 2
const openFor = 30 * day

/** `type` 1 comes by itself, from 2 on a prize is sent. */
const prizes = [
  { name: '谢谢参与', picture: 'prize/thanks', type: 1, points: 0 },
  { name: '10积分', picture: 'prize/points', type: 1, points: 10 },
  { name: '线手套一打', picture: 'goods/glove', type: 2, points: 0 },
  { name: '20积分', picture: 'prize/points', type: 1, points: 20 },
  { name: '谢谢参与', picture: 'prize/thanks', type: 1, points: 0 },
  { name: '50积分', picture: 'prize/points', type: 1, points: 50 },
  { name: '5米卷尺', picture: 'goods/tape', type: 2, points: 0 },
  { name: '5积分', picture: 'prize/points', type: 1, points: 5 },
]

/** Each paid order brings one draw, and one more once it is reviewed. */
function drawOf(db: Db, { member_id }: Member, { type, order_id }: { type: unknown; order_id?: string }) {
  const order = orderByNumber(db, order_id)
  const isDue =
    order?.uid === member_id &&
    order.paid &&
    order.pay_type !== 'offline' &&
    (Number(type) !== AFTER_REVIEW || order.goods.some(({ is_reply }) => is_reply))
  if (!order || !isDue) return undefined
  const isDrawn = db.lotteryWins.some((win) => win.order_id === String(order_id) && win.type === Number(type))
  return { lottery_num: isDrawn ? 0 : 1, datatime: order.pay_time + openFor }
}

handleMall(activities.getLottery, ({ query, member, db }) => {
  const draw = drawOf(db, member, query)
  return draw
    ? { prize: prizes.map(({ name, picture, type }) => ({ name, image: `/images/${picture}.svg`, type })), ...draw }
    : { prize: [], lottery_num: 0, datatime: 0 }
})

handleMall(activities.postLotteryDraw, ({ query, member, db }) => {
  if (!drawOf(db, member, query)?.lottery_num) fail(400, '抽奖次数已用完')
  const prize = Math.floor(Math.random() * prizes.length)
  const id = nextId(db.lotteryWins)
  db.lotteryWins.push({ id, uid: member.member_id, order_id: String(query.order_id), type: Number(query.type), prize, address_id: 0 })
  buyerOf(db, member.member_id).integral += prizes[prize]!.points
  return { winingIndex: prize, totalCount: 24 + prize, id }
})

handleMall(activities.postLotteryClaim, ({ query, member, db }) => {
  const win = db.lotteryWins.find(({ id, uid }) => id === Number(query.id) && uid === member.member_id) ?? fail(400, '奖品不存在')
  if (win.address_id) fail(400, '奖品已领取')
  win.address_id =
    db.buyerAddresses.find(({ id, uid }) => id === Number(query.address_id) && uid === member.member_id)?.id ?? fail(400, '请选择收货地址')
  return done(null, '领取成功，奖品将尽快寄出')
})
