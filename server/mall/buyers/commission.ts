import type { Db } from '../../core/db'
import { friendsOf } from '../../members/friendData'
import type { Member } from '../../members/memberData'
import { sumOf, toCents } from '../money'
import { ordersNow } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
import { buyerOf } from './buyerData'

/** What friends have paid for. */
export function friendOrders(db: Db, inviter: Pick<Member, 'member_id'>, since = 0) {
  const friends = new Set(friendsOf(db, inviter).map(({ member_id }) => member_id))
  return ordersNow(db).filter(({ uid, paid, status, pay_time }) => friends.has(uid) && paid && status >= 0 && pay_time > since)
}

/** Part of what friends pay. */
export const commissionOn = ({ pay_price }: Pick<MallOrder, 'pay_price'>) => toCents(pay_price * 0.05)

export const earnedBy = (db: Db, inviter: Pick<Member, 'member_id'>, since = 0) => sumOf(friendOrders(db, inviter, since), commissionOn)

/** Earned and not taken yet. */
export const commissionLeft = (db: Db, member: Member) =>
  Math.max(toCents(earnedBy(db, member) - buyerOf(db, member.member_id).taken_commission), 0)
