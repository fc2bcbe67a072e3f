import { type InviteCode, promoters } from '../../src/mall/endpoints/promoters'
import { day, dayOf, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail } from '../core/handle'
import { nextId, ownRow, update } from '../core/rows'
import { friendsOf } from '../members/friendData'
import { memberByPart } from '../members/memberData'
import { handleMall } from './handle'

type OwnCode = Omit<InviteCode, 'yesterday_user_count' | 'all_user_count'> & { member_id: number }

declare module '../core/db' {
  interface Db {
    inviteCodes: OwnCode[]
  }
}

seed('inviteCodes', [], (db) => {
  db.inviteCodes.push({
    id: 1,
    member_id: memberByPart(db, 'promoter').member_id,
    url: '/images/wechat/images/me/exclusive/card.png?name=郑姐招工',
    name: '郑姐招工',
    purpose: '济南奥体工地老乡群招工找活',
    third_type: 'job',
    add_time: unixNow() - 12 * day,
  })
})

const GONE = '专属码不存在'

/** With those who have come by it. */
function withCounts(db: Db, code: OwnCode): InviteCode {
  const came = friendsOf(db, code).filter((friend) => friend.code === code.id)
  const yesterday = dayOf(unixNow() - day)
  return { ...code, yesterday_user_count: came.filter(({ time }) => dayOf(time) === yesterday).length, all_user_count: came.length }
}

handleMall(promoters.inviteList, ({ member, db }) =>
  db.inviteCodes.filter(({ member_id }) => member_id === member.member_id).map((code) => withCounts(db, code)),
)

handleMall(promoters.inviteDetail, ({ query, member, db }) => withCounts(db, ownRow(db.inviteCodes, member, query.id, GONE)))

handleMall(promoters.createInvite, ({ query, member, db }) => {
  const { name, purpose, third_type, url } = query
  if (!name || !purpose) fail(400, '请填写完整')
  let id = Number(query.id)
  if (id) {
    update(ownRow(db.inviteCodes, member, id, GONE), { name, url })
  } else {
    id = nextId(db.inviteCodes)
    db.inviteCodes.unshift({ id, member_id: member.member_id, name, purpose, third_type, url, add_time: unixNow() })
  }
  return { id, qrcode_url: `/images/code/invite-${id}.svg` }
})

handleMall(promoters.delInvite, ({ query, member, db }) => {
  db.inviteCodes.splice(db.inviteCodes.indexOf(ownRow(db.inviteCodes, member, query.id, GONE)), 1)
  return null
})

handleMall(promoters.getInvite, () => ({ uni_brokerage_price: 2 }))
