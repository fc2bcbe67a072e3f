import { team } from '../../src/mall/endpoints/team'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { friendsOf } from '../members/friendData'
import type { Member } from '../members/memberData'
import { memberById } from '../members/profiles'
import { commissionOn, earnedBy, friendOrders } from './buyers/commission'
import { handleMall } from './handle'
import { moneyText } from './money'
import { rowsOf } from './paging'

const shown = ({ member_avatar: avatar, nickname, member_id }: Member) => ({ avatar, nickname: nickname || `用户${member_id}` })

handleMall(team.agentInfo, ({ member, db }) => ({
  brokerage_price: moneyText(earnedBy(db, member)),
  number: friendsOf(db, member).length,
  order_num: friendOrders(db, member).length,
}))

handleMall(team.agentUserList, ({ query, member, db }) => {
  const own = friendsOf(db, member)
  const friends = Number(query.type) ? own.flatMap((friend) => friendsOf(db, friend)) : own
  const list = rowsOf(friends, query).map(({ member_id: uid, time }) => ({
    uid,
    ...shown(memberById(db, uid)),
    add_time: clockText(time).slice(0, 10),
  }))
  return { count: friends.length, list }
})

handleMall(team.getTeamOrders, ({ query, member, db }) =>
  rowsOf(friendOrders(db, member), query).map((order) => ({
    order_id: order.order_id,
    ...shown(memberById(db, order.uid)),
    add_time: clockText(order.pay_time),
    brokerage: moneyText(commissionOn(order)),
  })),
)

const since = (type: unknown) => unixNow() - (type === 'month' ? 30 : 7) * day

/** Who has brought friends ranks by their number, and by a share of what they pay. */
function ranking(db: Db, type: unknown) {
  return [...new Set(db.friends.map(({ inviter_id }) => inviter_id))].map((uid) => {
    const member = memberById(db, uid)
    const count = friendsOf(db, member).filter(({ time }) => time > since(type)).length
    return {
      uid,
      ...shown(member),
      count,
      brokerage: earnedBy(db, member, since(type)),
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
