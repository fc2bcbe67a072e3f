import { endpoints } from '../../src/api/endpoints/all'
import { seed } from '../core/db'
import { requireFields } from '../core/fields'
import { handle } from '../core/handle'

const { me } = endpoints

declare module '../core/db' {
  interface Db {
    /** What blacklisted members say about it. */
    appeals: Map<number, string>
  }
}

seed('appeals', new Map())

handle(me.appeal_info, ({ member, db }) => {
  if (member.part !== 'blacklisted') return null
  const appeal_content = db.appeals.get(member.member_id) ?? ''
  return { appeal_content, complaint_name: '发布虚假信息', reason: '多名用户投诉', is_appealed: Boolean(appeal_content) }
})

handle(me.update_appeal, ({ query, member, db }) => {
  requireFields(query, { appeal_content: '请输入申诉内容' })
  db.appeals.set(member.member_id, query.appeal_content)
})
