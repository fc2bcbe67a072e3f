import { endpoints } from '../../src/api/endpoints/all'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { bookShares } from '../partners/incomeData'
import type { Member } from './memberData'

const { index, me } = endpoints

function noticesOf(db: Db, { member_id }: Member, type: number) {
  bookShares(db)
  return db.notices.filter((notice) => notice.member_id === member_id && notice.member_msg_type === Number(type))
}

handle(index.member_msg, ({ query, member, db }) => pageOf(noticesOf(db, member, query.member_msg_type), query))

/** Without an id all system messages count as read. */
handle(index.msg_read, ({ query, member, db }) => {
  const read = query.member_msg_id
    ? db.notices.filter((notice) => notice.member_id === member.member_id && notice.member_msg_id === Number(query.member_msg_id))
    : noticesOf(db, member, 1)
  for (const notice of read) notice.member_msg_is_read = 1
})

handle(index.get_no_read_total, ({ member, db }) => {
  const unread = (type: number) => noticesOf(db, member, type).filter((notice) => !notice.member_msg_is_read).length
  return { pt_total: unread(1), sy_total: unread(2) }
})

handle(me.messageinfo, ({ query, member, db }) => {
  const notice =
    db.notices.find((each) => each.member_id === member.member_id && each.member_msg_id === Number(query.message_id)) ??
    fail(404, '消息不存在')
  return { ...notice, message_body: notice.member_msg_body }
})
