import type { Db } from '../core/db'
import type { Member } from './memberData'

export const memberById = (db: Db, id: number) => db.members.find(({ member_id }) => member_id === id)!

/** 0 while the birthday is unknown. */
function ageOf({ member_birthday }: Member) {
  if (!member_birthday) return 0
  const today = new Date()
  const [year = 0, month = 0, day = 0] = member_birthday.split('-').map(Number)
  const hadBirthday = today.getMonth() + 1 > month || (today.getMonth() + 1 === month && today.getDate() >= day)
  return today.getFullYear() - year - (hadBirthday ? 0 : 1)
}

/** What everybody may see of a member. */
export const profileOf = (member: Member) => ({
  member_name: member.nickname,
  member_sex: member.member_sex,
  member_age: ageOf(member),
  member_avatar: member.member_avatar,
})

/** Empty without identity check. */
export const realNameOf = ({ identity }: Member) => identity?.name ?? ''

/** Lists show only that the name is verified; the number itself stays here. */
export const verifiedFlag = ({ identity }: Member) => (identity ? '1' : '')
