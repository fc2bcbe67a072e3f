import { endpoints } from '../../src/api/endpoints/all'
import type { Blacklisting } from '../../src/api/types/complaints'
import type { MemberRoles } from '../../src/api/types/identity'
import { companyOf } from '../companies/companyData'
import { dayOf } from '../core/clock'
import { handle } from '../core/handle'
import { update } from '../core/rows'
import type { Part } from './cast'
import type { Member } from './memberData'

const { common, company, index, me, office } = endpoints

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

handle(me.updateUserInfo, ({ query, member }) => {
  for (const [field, value] of Object.entries(query)) update(member, changes[field]?.(value as never))
})

handle(me.bankcard, ({ member }) => ({
  ...member.identity,
  phone: member.member_mobile,
  issueAuthority: member.identity ? '济南市公安局历下分局' : '',
  validPeriod: member.identity ? '2018.05.20-2038.05.20' : '',
  telecom_operator_auth: '',
  bank_card_number: '',
}))

const noRoles: MemberRoles = {
  is_service_staff: 0,
  is_service_shopowner: 0,
  is_legal_service: 0,
  is_manager: 0,
  is_manager_senior: 0,
  is_legal_enterprise: 0,
  is_leader: 0,
  is_shopowner: 0,
  is_kefu: 0,
}

const roles: Partial<Record<Part, Partial<MemberRoles>>> = {
  officeOwner: { is_legal_enterprise: 1 },
  serviceCentre: { is_legal_service: 1, is_service_shopowner: 1, is_manager: 1 },
  serviceStaff: { is_service_staff: 1 },
  platformStaff: { is_kefu: 1 },
  shopkeeper: { is_shopowner: 1 },
  referrer: { is_leader: 1 },
}

handle(me.is_handler, ({ member }) => ({ ...noRoles, ...(member.part && roles[member.part]) }))

handle(me.check_can_get_benefit, () => '')

const blacklisting: Blacklisting = {
  appeal_content: '',
  complaint_name: '发布虚假信息',
  reason: '多名用户投诉',
  is_appealed: 0,
}

handle(me.appeal_info, ({ member }) => (member.part === 'blacklisted' ? blacklisting : null))

/** 2: the application to become a promoter has passed. */
handle(me.identity_apply_info, ({ member }) => ({ apply_state: member.part === 'promoter' ? 2 : 0 }))

handle(index.register_activity, ({ member }) => (member.hasRegisterReward ? { activity_id: 4 } : ''))

handle(index.share_activity_7d, () => ({ progress: [] }))

handle(company.usersWait, () => ({ data: [], total: 0, last_page: 1 }))

handle(office.index_, ({ member, db }) => {
  const own = companyOf(db, member)
  return {
    list: own ? [{ ...own, eid: own.id }] : [],
    can_see_app: !!own,
    current_info: own ? { eid: own.id } : {},
    index_daiban: own ? 3 : 0,
    menu_list: [],
  }
})
