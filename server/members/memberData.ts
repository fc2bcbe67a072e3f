import { md5 } from 'js-md5'
import { type Db, seed } from '../core/db'
import { type Random, seededRandom } from '../core/random'
import { inventPerson, type Person, type Sex } from '../invent/people'
import { pickCity } from '../invent/spots'
import { cast, castPassword, type Part } from './cast'

interface Identity {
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

interface SmsCode {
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

/** Who seeks work wears a helmet; who has said nothing yet has no face. */
function portraitOf(id: number, { member_sex, member_first_role }: Partial<Member>) {
  const looks = !member_sex ? 'nobody' : member_sex === 2 ? 'woman' : member_first_role === 2 ? 'manager' : 'worker'
  return `/images/avatar/${looks}-${id}.svg`
}

export function newMember(db: Db, phone: string, fields: Partial<Member> = {}): Member {
  const member_id = (db.members.at(-1)?.member_id ?? 10_000) + 1
  const nickname = fields.nickname ?? `用户${phone.slice(-4)}`
  const member: Member = {
    member_id,
    member_mobile: phone,
    password: '',
    token: md5(`standin ${member_id} ${phone}`),
    nickname,
    member_avatar: portraitOf(member_id, fields),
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

const identityOf = ({ name, idNumber }: Person): Identity => ({
  name,
  personal_id: idNumber,
  personal_id_face: '/images/idcard/face.svg',
  personal_id_back: '/images/idcard/back.svg',
})

/** Somebody who has been here for a while, with a verified name. */
function seedRegular(db: Db, person: Person, fields: Partial<Member>) {
  newMember(db, person.phone, {
    password: castPassword,
    nickname: person.name,
    member_sex: person.sex,
    member_birthday: person.birthday,
    helpCompleted: 1,
    hasRegisterReward: false,
    identity: identityOf(person),
    ...fields,
  })
}

/** Seekers tell less of themselves: some give no name, no birthday or no proof. */
function seedSeeker(db: Db, random: Random) {
  const city = pickCity(random)
  const person = inventPerson(random, city)
  const isVerified = random.chance(0.6)
  newMember(db, person.phone, {
    nickname: isVerified || random.chance(0.5) ? person.name : random.chance(0.8) ? `${person.name[0]}师傅` : '',
    member_sex: person.sex,
    member_birthday: random.chance(0.95) ? person.birthday : '',
    city,
    member_first_role: 1,
    helpCompleted: 1,
    identity: isVerified ? identityOf(person) : null,
  })
}

seed('members', [], (db, random) => {
  for (const [part, { phone, name, sex, role }] of Object.entries(cast)) {
    const city = part === 'officeOwner' ? '北京市' : '济南市'
    const fresh = part === 'newcomer' && { helpCompleted: 0 as const, identity: null }
    // What one of them is like depends on nobody else, however many there are.
    const own = seededRandom(phone)
    seedRegular(db, inventPerson(own, city, { phone, name, sex }), {
      part: part as Part,
      city,
      member_first_role: role,
      member_points: fresh ? 0 : own.int(10, 60) * 10,
      ...fresh,
    })
  }
  for (let count = 0; count < 240; count++) {
    const city = pickCity(random)
    seedRegular(db, inventPerson(random, city), { city, member_first_role: 2, member_points: random.int(0, 60) * 10 })
  }
  for (let count = 0; count < 800; count++) seedSeeker(db, random)
})

seed('smsCodes', [])

/** Those in the background: 1 look for work, 2 hire. */
export const membersLike = (db: Db, role: 1 | 2) => db.members.filter((member) => !member.part && member.member_first_role === role)

export const memberByPhone = (db: Db, phone: string) => db.members.find((member) => member.member_mobile === phone)

export const memberByPart = (db: Db, part: Part) => memberByPhone(db, cast[part].phone)!
