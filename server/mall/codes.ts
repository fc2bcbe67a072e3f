import { type InviteCode, promoters } from '../../src/mall/endpoints/promoters'
import { day, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { fail } from '../core/handle'
import { nextId, ownRow, update } from '../core/rows'
import { memberByPart } from '../members/memberData'
import { handleMall } from './handle'

declare module '../core/db' {
  interface Db {
    inviteCodes: (InviteCode & { member_id: number })[]
  }
}

seed('inviteCodes', [], (db) => {
  db.inviteCodes.push({
    id: 1,
    member_id: memberByPart(db, 'promoter').member_id,
    url: '/images/wechat/images/me/exclusive/card.png',
    name: '郑姐招工',
    purpose: '济南奥体工地老乡群招工找活',
    third_type: 'job',
    add_time: unixNow() - 12 * day,
    yesterday_user_count: 3,
    all_user_count: 48,
  })
})

const GONE = '专属码不存在'

handleMall(promoters.inviteList, ({ member, db }) => db.inviteCodes.filter(({ member_id }) => member_id === member.member_id))

handleMall(promoters.inviteDetail, ({ query, member, db }) => ownRow(db.inviteCodes, member, query.id, GONE))

handleMall(promoters.createInvite, ({ query, member, db }) => {
  const { name, purpose, third_type, url } = query
  if (!name || !purpose) fail(400, '请填写完整')
  let id = Number(query.id)
  if (id) {
    update(ownRow(db.inviteCodes, member, id, GONE), { name, url })
  } else {
    id = nextId(db.inviteCodes)
    const counts = { yesterday_user_count: 0, all_user_count: 0 }
    db.inviteCodes.unshift({ id, member_id: member.member_id, name, purpose, third_type, url, add_time: unixNow(), ...counts })
  }
  return { id, qrcode_url: `/images/code/invite-${id}.svg` }
})

handleMall(promoters.delInvite, ({ query, member, db }) => {
  db.inviteCodes.splice(db.inviteCodes.indexOf(ownRow(db.inviteCodes, member, query.id, GONE)), 1)
  return null
})

handleMall(promoters.getInvite, () => ({ uni_brokerage_price: 2 }))
