import { day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { memberByPart } from '../../members/memberData'
import { cheapest, goodsById } from '../goods/goodsData'
import { sumOf, toCents } from '../money'
import type { StoredActivity } from './activityData'

interface Cut {
  uid: number
  price: number
  time: number
}

/** Somebody lets friends cut the price of goods, until it is at its lowest. */
interface StoredBargain {
  activity_id: number
  /** Who began it, and gets the goods. */
  uid: number
  add_time: number
  /** How many it takes, the first cut is the buyer's own. */
  friends: number
  cuts: Cut[]
}

declare module '../../core/db' {
  interface Db {
    bargains: StoredBargain[]
  }
}

/** What all cuts come to. */
export const sumToCut = (db: Db, { product_id, price }: StoredActivity) => toCents(cheapest(goodsById(db, product_id)!).price - price)

export const isDone = ({ cuts, friends }: StoredBargain) => cuts.length >= friends

export const bargainsOf = (db: Db, { id }: StoredActivity, uid: unknown) =>
  db.bargains.filter((bargain) => bargain.activity_id === id && bargain.uid === Number(uid))

/** The order that a bargain has led to; one that closed unpaid leaves it open. */
export const orderOf = (db: Db, { activity_id, uid, add_time }: StoredBargain) =>
  db.mallOrders.find((order) => order.activity_id === activity_id && order.uid === uid && order.add_time >= add_time && order.status !== -2)

export function startBargain(db: Db, activity: StoredActivity, uid: number, fields: Partial<StoredBargain> = {}) {
  const bargain = { activity_id: activity.id, uid, add_time: unixNow(), friends: 2 + (activity.id % 3), cuts: [], ...fields }
  db.bargains.push(bargain)
  return bargain
}

/** The last one cuts what is left, those before about as much as each other. */
export function cutPrice(db: Db, activity: StoredActivity, bargain: StoredBargain, uid: number, time = unixNow()) {
  const left = bargain.friends - bargain.cuts.length
  const rest = sumToCut(db, activity) - sumOf(bargain.cuts, ({ price }) => price)
  const price = toCents(left === 1 ? rest : (rest / left) * (0.7 + (uid % 7) / 10))
  bargain.cuts.push({ uid, price, time })
}

/** The price that was agreed on holds for who has brought it down, once. */
export function checkBargain(db: Db, activity: StoredActivity, uid: number) {
  const bargain = bargainsOf(db, activity, uid).at(-1)
  if (!bargain || !isDone(bargain)) fail(400, '砍价还没有成功')
  else if (orderOf(db, bargain)) fail(400, '该砍价已下单')
}

seed('bargains', [], (db) => {
  const [own, shared] = db.mallActivities.filter(({ type }) => type === 2)
  const crowd = db.members.filter(({ part, nickname }) => !part && nickname)
  const begin = (activity: StoredActivity, { member_id }: Member, friends: number, count: number) => {
    const add_time = unixNow() - day
    const bargain = startBargain(db, activity, member_id, { add_time, friends })
    const helpers = [member_id, ...crowd.slice(friends).map((member) => member.member_id)]
    for (const [place, uid] of helpers.slice(0, count).entries()) cutPrice(db, activity, bargain, uid, add_time + place * 1800)
  }
  begin(own!, memberByPart(db, 'worker'), 8, 5)
  begin(shared!, memberByPart(db, 'employer'), 30, 26)
})
