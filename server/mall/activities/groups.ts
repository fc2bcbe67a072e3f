import { activities, type OpenGroup } from '../../../src/mall/endpoints/activities'
import { day, hour, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import { handleMall } from '../handle'
import { afterSalesOf, applyAfterSale, isOpen, refund, returnable } from '../orders/afterSales'
import { asTimePasses, sendByItself, whenPaid } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
import { activityById, type StoredActivity } from './activityData'

/** Buyers who get the goods at the price of a group once there are enough of them. */
interface StoredGroup {
  id: number
  activity_id: number
  uids: number[]
  stop_time: number
}

declare module '../../core/db' {
  interface Db {
    mallGroups: StoredGroup[]
  }
}

const lasts = day

const ofActivity = (db: Db, { activity_id }: Pick<StoredGroup, 'activity_id'>) => activityById(db, activity_id)!
const missingIn = (db: Db, group: StoredGroup) => Math.max(ofActivity(db, group).people - group.uids.length, 0)

seed('mallGroups', [], (db, random) => {
  const crowd = db.members.filter(({ part, nickname }) => !part && nickname)
  for (const { id, people } of db.mallActivities.filter(({ type }) => type === 3)) {
    for (let count = random.int(1, 3); count > 0; count--) {
      const uids = random.some(crowd, random.int(1, people - 1)).map(({ member_id }) => member_id)
      db.mallGroups.push({ id: nextId(db.mallGroups, 601), activity_id: id, uids, stop_time: unixNow() + random.int(2, 20) * hour })
    }
  }
})

const faceOf = (db: Db, uid: number) => {
  const { member_avatar: avatar, nickname } = db.members.find(({ member_id }) => member_id === uid)!
  return { avatar, nickname }
}

export const openGroups = (db: Db, { id }: StoredActivity): OpenGroup[] =>
  db.mallGroups
    .filter((group) => group.activity_id === id && group.stop_time > unixNow() && missingIn(db, group))
    .map((group) => ({ pink_id: group.id, ...faceOf(db, group.uids[0]!), missing: missingIn(db, group), stop_time: group.stop_time }))

const WAITING = 1
const COMPLETE = 2
const FAILED = 3

export const groupStatus = (db: Db, { pink_id }: Pick<MallOrder, 'pink_id'>) => {
  const group = db.mallGroups.find(({ id }) => id === pink_id)
  return group && (!missingIn(db, group) ? COMPLETE : group.stop_time > unixNow() ? WAITING : FAILED)
}

/** Until then its goods stay where they are. */
export const isShortOfBuyers = (db: Db, order: MallOrder) => [WAITING, FAILED].includes(groupStatus(db, order) ?? COMPLETE)

/** All who have paid get their money back. */
asTimePasses((db, order) => {
  if (groupStatus(db, order) !== FAILED) return
  for (const afterSale of afterSalesOf(db, order).filter(isOpen)) refund(db, afterSale)
  if (order.goods.some(returnable)) refund(db, applyAfterSale(db, order, { apply_type: 4, reason: '拼团未成功，自动退款' }))
})

handleMall(activities.getGroupBuy, ({ query, member, db }) => {
  const group = db.mallGroups.find(({ id }) => id === Number(query.pink_id)) ?? fail(400, '拼团不存在')
  const { people, id } = ofActivity(db, group)
  return {
    id,
    people,
    missing: missingIn(db, group),
    stop_time: group.stop_time,
    pinkStatus: groupStatus(db, { pink_id: group.id })!,
    is_joined: group.uids.includes(member?.member_id ?? 0),
    members: group.uids.map((uid) => faceOf(db, uid)),
  }
})

/** Whoever joins a group that is complete by now begins another one. The last buyer sets all of its orders going. */
whenPaid((db, order) => {
  if (order.type !== 3) return
  const { activity_id, uid } = order
  const joined = db.mallGroups.find(
    (group) => group.id === order.pink_id && !group.uids.includes(uid) && group.stop_time > unixNow() && missingIn(db, group),
  )
  const group = joined ?? { id: nextId(db.mallGroups, 601), activity_id, uids: [], stop_time: unixNow() + lasts }
  if (!joined) db.mallGroups.push(group)
  group.uids.push(uid)
  order.pink_id = group.id
  order.ship_time = 0
  if (!missingIn(db, group))
    db.mallOrders.filter(({ pink_id, status, paid }) => pink_id === group.id && paid && !status).forEach(sendByItself)
})
