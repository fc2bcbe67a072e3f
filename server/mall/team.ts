import { team } from '../../src/mall/endpoints/team'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { friendsOf as friendshipsOf } from '../members/friendData'
import type { Member } from '../members/memberData'
import { memberById } from '../members/profiles'
import { buyerOf } from './buyers/buyerData'
import { handleMall } from './handle'
import { moneyText, sumOf } from './money'
import { ordersNow } from './orders/life'
import { rowsOf } from './paging'

/** Part of what friends pay. */
const share = 0.05

const friendsOf = (db: Db, member: Member) => friendshipsOf(db, member).map(({ member_id }) => memberById(db, member_id))

const shown = ({ member_avatar: avatar, nickname, member_id }: Member) => ({ avatar, nickname: nickname || `用户${member_id}` })

const ordersOf = (db: Db, members: Member[], since = 0) => {
  const ids = new Set(members.map(({ member_id }) => member_id))
  return ordersNow(db).filter(({ uid, paid, status, pay_time }) => ids.has(uid) && paid && status >= 0 && pay_time > since)
}

handleMall(team.agentInfo, ({ member, db }) => {
  const friends = friendsOf(db, member)
  return {
    brokerage_price: moneyText(buyerOf(db, member.member_id).brokerage),
    number: friends.length,
    order_num: ordersOf(db, friends).length,
  }
})

handleMall(team.agentUserList, ({ query, member, db }) => {
  const own = friendshipsOf(db, member)
  const friends = Number(query.type) ? own.flatMap((friend) => friendshipsOf(db, friend)) : own
  const list = rowsOf(friends, query).map(({ member_id: uid, time }) => ({
    uid,
    ...shown(memberById(db, uid)),
    add_time: clockText(time).slice(0, 10),
  }))
  return { count: friends.length, list }
})

handleMall(team.getTeamOrders, ({ query, member, db }) => {
  const friends = friendsOf(db, member)
  return rowsOf(ordersOf(db, friends), query).map(({ order_id, uid, pay_time, pay_price }) => ({
    order_id,
    ...shown(friends.find(({ member_id }) => member_id === uid)!),
    add_time: clockText(pay_time),
    brokerage: moneyText(pay_price * share),
  }))
})

const since = (type: unknown) => unixNow() - (type === 'month' ? 30 : 7) * day

/** Who has brought friends ranks by their number, and by a share of what they pay. */
function ranking(db: Db, type: unknown) {
  return [...new Set(db.friends.map(({ inviter_id }) => inviter_id))].map((uid) => {
    const member = memberById(db, uid)
    const count = friendshipsOf(db, member).filter(({ time }) => time > since(type)).length
    return {
      uid,
      ...shown(member),
      count,
      brokerage: sumOf(ordersOf(db, friendsOf(db, member), since(type)), ({ pay_price }) => pay_price * share),
    }
  })
}

handleMall(team.getRankList, ({ query, member, db }) => {
  const people = ranking(db, query.type)
    .filter(({ count }) => count)
    .sort((one, other) => other.count - one.count || one.uid - other.uid)
  return {
    uid: member.member_id,
    list: rowsOf(people, query).map(({ uid, avatar, nickname, count }) => ({ spread_uid: uid, avatar, nickname, count })),
  }
})

handleMall(team.getBrokerageRank, ({ query, member, db }) => {
  const people = ranking(db, query.type)
    .filter(({ brokerage }) => brokerage)
    .sort((one, other) => other.brokerage - one.brokerage || one.uid - other.uid)
  const place = people.findIndex(({ uid }) => uid === member.member_id)
  return {
    rank: rowsOf(people, query).map(({ uid, avatar, nickname, brokerage }) => ({
      uid,
      avatar,
      nickname,
      brokerage_price: moneyText(brokerage),
    })),
    ...shown(member),
    brokerage_price: moneyText(people[place]?.brokerage ?? 0),
    position: place + 1,
  }
})
