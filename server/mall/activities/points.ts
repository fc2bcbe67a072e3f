import { activities, type PointsGoods } from '../../../src/mall/endpoints/activities'
import { dayOf, day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { memberByPart } from '../../members/memberData'
import { buyerOf } from '../buyers/buyerData'
import { goodsById } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { rowsOf } from '../paging'
import type { StoredActivity } from './activityData'

const pointsGoods = (db: Db) => db.mallActivities.filter(({ type }) => type === 4)

function asPointsGoods(db: Db, { id, product_id, integral, price, quota, stock }: StoredActivity): PointsGoods {
  const { image, brand_name, store_name } = goodsById(db, product_id)!
  return { id, image, brand_name, title: store_name, sales: quota - stock, integral, price: moneyText(price) }
}

/** What the tabs hold, in points. */
const ranges: Record<string, [from: number, to: number]> = {
  '1-2000': [1, 2000],
  '2001-10000': [2001, 10_000],
  '10001-50000': [10_001, 50_000],
}

handleMall(activities.getPointsMall, ({ member, db }) => ({
  ...(member && { integral: buyerOf(db, member.member_id).integral }),
  signInStatus: true,
  goodList: pointsGoods(db)
    .slice(0, 6)
    .map((activity) => asPointsGoods(db, activity)),
  navList: ['全部', ...Object.keys(ranges)].map((value) => ({ value })),
}))

handleMall(activities.getPointsGoods, ({ query, db }) => {
  const [from, to] = ranges[query.value ?? ''] ?? [0, Infinity]
  return rowsOf(
    pointsGoods(db).filter(({ integral }) => integral >= from && integral <= to),
    query,
  ).map((activity) => asPointsGoods(db, activity))
})

declare module '../../core/db' {
  interface Db {
    /** The days on which a buyer has signed in, by `uid`, like "2025-03-08". */
    signIns: Map<number, string[]>
  }
}

seed('signIns', new Map(), (db) => {
  db.signIns.set(
    memberByPart(db, 'worker').member_id,
    [1, 2].map((ago) => dayOf(unixNow() - ago * day)),
  )
})

const dailyPoints = 5
/** Seven days in a row bring more. */
const streak = { days: 7, point: 20 }

const signedDays = (db: Db, member: Member | null) => db.signIns.get(member?.member_id ?? 0) ?? []

/** The days of this week, from Monday on. */
function weekDays() {
  const now = unixNow()
  const weekday = (new Date(`${dayOf(now)}T00:00:00Z`).getUTCDay() + 6) % 7
  return Array.from({ length: 7 }, (_, place) => dayOf(now + (place - weekday) * day))
}

handleMall(activities.getSignIn, ({ member, db }) => ({
  sign_give_point: dailyPoints,
  nextContinuousSignRewardList: streak,
  signList: weekDays().map((date, place) => ({ is_sign: signedDays(db, member).includes(date), type: place === 6 ? 2 : 1 })),
}))

handleMall(activities.postSignIn, ({ member, db }) => {
  const signed = signedDays(db, member)
  const today = dayOf(unixNow())
  if (signed.includes(today)) fail(400, '今日已签到')
  const all = [...signed, today]
  db.signIns.set(member.member_id, all)
  const isStreak = Array.from({ length: streak.days }, (_, ago) => dayOf(unixNow() - ago * day)).every((date) => all.includes(date))
  const points = dailyPoints + (isStreak ? streak.point : 0)
  buyerOf(db, member.member_id).integral += points
  return done(null, `签到成功，获得${points}积分`)
})
