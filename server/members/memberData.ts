import { md5 } from 'js-md5'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { pickCity } from '../places/spots'
import { inventIdNumber, inventName, inventPhone, type Sex } from './people'

export interface Identity {
  name: string
  personal_id: string
  personal_id_face: string
  personal_id_back: string
}

export interface Member {
  member_id: number
  member_mobile: string
  password: string
  /** Stays the same, so a restart of the stand-in logs nobody out. */
  token: string
  nickname: string
  member_avatar: string
  member_sex: Sex
  member_birthday: string
  /** Home, as "济南市"; empty while unknown. */
  city: string
  member_email: string
  member_points: number
  /** 1 looks for work, 2 hires, 0 has not chosen yet. */
  member_first_role: 0 | 1 | 2
  /** 0 sends a new member through the first-run guide. */
  helpCompleted: 0 | 1
  /** The wheel that a registration is rewarded with has not been turned yet. */
  hasRegisterReward: boolean
  /** Filled once the real name has been verified. */
  identity: Identity | null
  /** The role this member plays in flows and walks; background members have none. */
  part?: Part
}

export interface SmsCode {
  phone: string
  /** 1 registering, 2 logging in, 4 a new password. */
  type: number
  code: string
}

declare module '../core/db' {
  interface Db {
    members: Member[]
    /** Every code sent, newest last. */
    smsCodes: SmsCode[]
  }
}

/** The members a flow can log in as. All share one password. */
export const cast = {
  newcomer: { phone: '13800000001', name: '赵小军', sex: 1, about: '新用户，没有简历' },
  worker: { phone: '13800000002', name: '周建国', sex: 1, about: '求职者，简历完整（木工、瓦工）' },
  employer: { phone: '13800000003', name: '陈志强', sex: 1, about: '招聘者，公司认证通过，有在招职位' },
  industryPending: { phone: '13800000004', name: '刘海涛', sex: 1, about: '公司入驻停在选择行业' },
  sizePending: { phone: '13800000005', name: '孙丽华', sex: 2, about: '公司入驻停在选择规模' },
  identityPending: { phone: '13800000006', name: '马国庆', sex: 1, about: '公司入驻停在实名认证' },
  legalPersonPending: { phone: '13800000007', name: '高文斌', sex: 1, about: '公司入驻等待法人授权' },
  officeOwner: { phone: '13800000008', name: '林振华', sex: 1, about: '建筑企业会员，有智能办公室' },
  serviceCentre: { phone: '13800000009', name: '何晓燕', sex: 2, about: '服务中心负责人' },
  serviceStaff: { phone: '13800000010', name: '罗少华', sex: 1, about: '服务中心工作人员' },
  platformStaff: { phone: '13800000011', name: '谢文静', sex: 2, about: '平台客服' },
  shopkeeper: { phone: '13800000012', name: '唐美玲', sex: 2, about: '商城店主' },
  blacklisted: { phone: '13800000013', name: '冯永刚', sex: 1, about: '已被拉入黑名单，可以申诉' },
} as const satisfies Record<string, { phone: string; name: string; sex: Sex; about: string }>

export type Part = keyof typeof cast

export const castPassword = 'abc123456'

export const avatarOf = (name: string, id: number) => `/images/avatar/${id}.svg?name=${encodeURIComponent(name.charAt(0))}`

export function newMember(db: Db, phone: string, fields: Partial<Member> = {}): Member {
  const member_id = 10_001 + db.members.length
  const nickname = fields.nickname ?? `用户${phone.slice(-4)}`
  const member: Member = {
    member_id,
    member_mobile: phone,
    password: '',
    token: md5(`standin ${member_id} ${phone}`),
    nickname,
    member_avatar: avatarOf(nickname, member_id),
    member_sex: 1,
    member_birthday: '',
    city: '',
    member_email: '',
    member_points: 0,
    member_first_role: 0,
    helpCompleted: 0,
    hasRegisterReward: true,
    identity: null,
    ...fields,
  }
  db.members.push(member)
  return member
}

const inventBirthday = (random: Random, [from, to]: [number, number]) =>
  `${random.int(from, to)}-${twoDigits(random.int(1, 12))}-${twoDigits(random.int(1, 28))}`

const inventIdentity = (random: Random, name: string, birthday: string, sex: Sex): Identity => ({
  name,
  personal_id: inventIdNumber(random, birthday, sex),
  personal_id_face: '/images/idcard/face.svg',
  personal_id_back: '/images/idcard/back.svg',
})

/** Somebody who has been here for a while, with a verified name. */
function seedRegular(db: Db, random: Random, phone: string, name: string, sex: Sex, fields: Partial<Member>) {
  const member_birthday = inventBirthday(random, [1966, 2002])
  newMember(db, phone, {
    password: castPassword,
    nickname: name,
    member_sex: sex,
    member_birthday,
    city: pickCity(random),
    member_points: random.int(0, 60) * 10,
    helpCompleted: 1,
    hasRegisterReward: false,
    identity: inventIdentity(random, name, member_birthday, sex),
    ...fields,
  })
}

/** Seekers tell less of themselves: some give no name, no birthday or no proof. */
function seedSeeker(db: Db, random: Random) {
  const sex = random.chance(0.87) ? 1 : 2
  const name = inventName(random, sex)
  const birthday = inventBirthday(random, [1970, 2005])
  const isVerified = random.chance(0.6)
  newMember(db, inventPhone(random), {
    nickname: isVerified || random.chance(0.5) ? name : random.chance(0.8) ? `${name[0]}师傅` : '',
    member_sex: sex,
    member_birthday: random.chance(0.95) ? birthday : '',
    city: pickCity(random),
    member_first_role: 1,
    helpCompleted: 1,
    identity: isVerified ? inventIdentity(random, name, birthday, sex) : null,
  })
}

seed('members', [], (db, random) => {
  for (const [part, { phone, name, sex }] of Object.entries(cast)) {
    const fresh = part === 'newcomer' &&
      { city: '', member_points: 0, helpCompleted: 0 as const, hasRegisterReward: true, identity: null }
    const city = part === 'officeOwner' ? '北京市' : '济南市'
    seedRegular(db, random, phone, name, sex, { part: part as Part, city, ...fresh })
  }
  for (let count = 0; count < 240; count++) {
    const sex = random.chance(0.85) ? 1 : 2
    seedRegular(db, random, inventPhone(random), inventName(random, sex), sex, { member_first_role: 2 })
  }
  for (let count = 0; count < 800; count++) seedSeeker(db, random)
})

seed('smsCodes', [])

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Those in the background: 1 look for work, 2 hire. */
export const membersLike = (db: Db, role: 1 | 2) =>
  db.members.filter((member) => !member.part && member.member_first_role === role)

export const memberByPhone = (db: Db, phone: string) => db.members.find((member) => member.member_mobile === phone)

export const memberByPart = (db: Db, part: Part) => memberByPhone(db, cast[part].phone)!

/** The login at the mall that comes with a login at the platform. */
export const mallTokenOf = (member: Member) => `mall-${member.token}`
