import { endpoints } from '../../src/api/endpoints/all'
import { dayOf } from '../core/clock'
import { fail, handle } from '../core/handle'
import { update } from '../core/rows'
import { befriend } from './friendData'
import { useCode } from './login'
import { type Member, memberByPhone } from './memberData'

const { common, login, me } = endpoints

handle(common.userInfo, ({ member }) => ({
  member_id: member.member_id,
  member_mobile: member.member_mobile,
  username: member.member_mobile,
  nickname: member.nickname,
  member_avatar: member.member_avatar,
  member_sex: member.member_sex,
  member_birthday: member.member_birthday,
  member_email: member.member_email,
  member_points: member.member_points,
  helpCompleted: member.helpCompleted,
  bank_cards: member.identity,
}))

/** Each field that a caller may change, with what it becomes. */
const changes: Record<string, (value: never) => Partial<Member>> = {
  member_nickname: (nickname: string) => ({ nickname }),
  member_avatar: (member_avatar: string) => ({ member_avatar }),
  member_email: (member_email: string) => ({ member_email }),
  member_sex: (sex: number) => ({ member_sex: Number(sex) === 2 ? 2 : 1 }),
  member_birthday: (seconds: number) => ({ member_birthday: dayOf(seconds) }),
  member_first_role: (role: number) => ({ member_first_role: Number(role) === 2 ? 2 : 1 }),
}

handle(me.updateUserInfo, ({ query, member, db }) => {
  for (const [field, value] of Object.entries(query)) update(member, changes[field]?.(value as never) ?? {})
  if (query.inviter) befriend(db, member, query)
})

handle(login.help_completed, ({ query, member }) => {
  member.helpCompleted = Number(query.status) ? 1 : 0
})

handle(me.oldtelCode, ({ query, member, db }) => {
  useCode(db, member.member_mobile, 2, query.code)
})

handle(me.newtelSave, ({ query, member, db }) => {
  if (memberByPhone(db, query.member_mobile)) fail(100, '该手机号已注册')
  useCode(db, query.member_mobile, 2, query.code)
  update(member, { member_mobile: query.member_mobile })
})
