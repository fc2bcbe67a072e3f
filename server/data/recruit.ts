import type { BenefitCounts } from '../../src/api/types/rewards'
import type { Random } from '../core/random'
import type { Data } from './all'
import { type Member, memberByPart } from './members'
import { newCompany, type RecruitCompany, seedCompanies } from './recruitCompanies'
import { inventPost, type Post, seedPosts } from './recruitPosts'
import { type ChosenArea, inventExpectation, inventProjects, inventResume, type Resume, seedResumes } from './recruitResumes'
import { seedHistory } from './recruitHistory'
import { findSpot } from './recruitSpots'
import { workTypeNamed } from './recruitTypes'

/** What a member marked: a resume (type 1) or a work type of a post (type 2), by its id. */
export interface Mark {
  member_id: number
  kind: 'view' | 'favorite' | 'unsuitable'
  type: 1 | 2
  target: number
  notes: string
  /** Unix seconds. */
  time: number
}

/** A call between two members, about a post or a resume. */
export interface CallRecord {
  id: number
  caller_member_id: number
  called_member_id: number
  /** Row id of the post that the call was about, else 0. */
  type_id: number
  /** The resume that the call was about, else 0. */
  member_resume_id: number
  displayNumber: string
  time: number
  duration: number
}

/** A promotion to be paid: a pin to the top, or a message to many workers. */
export interface Promotion {
  id: number
  member_id: number
  kind: 'top' | 'msg'
  /** 1 a resume, 2 a post. */
  order_type: 1 | 2
  source_id: number
  /** Id of the chosen price. */
  price_id: number
  areas: ChosenArea[]
  /** 10 not paid, 20 paid. */
  pay_status: 10 | 20
  /** Unix seconds. */
  create_time: number
}

export interface StoredComplaint {
  id: number
  member_id: number
  complaint_id: number
  source_id: number | string
  source_type: 0 | 1 | 2
  source_name: string
  description: string
  img: string[]
  /** Unix seconds. */
  create_time: number
}

/** How many are left of each benefit. */
export type Benefits = Omit<BenefitCounts, 'pos_count'>

export interface RecruitData {
  recruitCompanies: RecruitCompany[]
  posts: Post[]
  lastPostId: number
  lastPostRowId: number
  resumes: Resume[]
  lastResumeId: number
  lastResumeTypeId: number
  lastProjectId: number
  marks: Mark[]
  calls: CallRecord[]
  promotions: Promotion[]
  complaints: StoredComplaint[]
  /** Benefits left to spend on posts, by member. */
  benefits: Map<number, Benefits>
}

const day = 86_400
const now = () => Math.floor(Date.now() / 1000)

/** Posts in every state. */
function seedEmployer(db: Data, random: Random, owner: Member, cityName: string) {
  const company = db.recruitCompanies.find(({ member_id }) => member_id === owner.member_id)
  const offer = (fields: Partial<Post>) =>
    inventPost(db, random, owner, company, findSpot(db, random, cityName), fields)
  for (let count = 0; count < 5; count++) offer({ position_type: 1 })
  offer({ position_type: 2 })
  offer({ position_type: 1, status: 2, reason: '已招满' })
  offer({ position_type: 2, status: 2, failureTxt: '超过有效期，系统自动关闭', failure_time: now() - day })
  offer({ position_type: 1, status: 0, text: '招工，加微信详聊，先交200元押金', failureTxt: '存在敏感信息' })
  offer({ position_type: 1, status: 3 })
}

const openSteps = [
  ['industryPending', 10],
  ['sizePending', 20],
  ['identityPending', 30],
  ['legalPersonPending', 40],
] as const

/** Companies of the members whose check-in stopped at a step. */
function seedUnfinishedCompanies(db: Data, random: Random) {
  for (const [part, status] of openSteps) {
    const owner = memberByPart(db, part)
    newCompany(db, owner, findSpot(db, random, '济南市'), {
      name: `济南${owner.nickname[0]}氏建筑装饰有限公司`,
      status,
      industry: status > 10 ? '装饰装修' : '',
      company_size: status > 20 ? '20-99人' : '',
      legal_name: status === 40 ? '高德明' : owner.nickname,
      registered_capital: '500万元',
      share_time: status === 40 ? now() + day : 0,
    })
  }
}

export function seedRecruit(db: Data, random: Random) {
  const worker = memberByPart(db, 'worker')
  const employer = memberByPart(db, 'employer')
  const officeOwner = memberByPart(db, 'officeOwner')
  const others = db.members.filter(({ part }) => !part)
  const homes = new Map(others.map((member) => [member, findSpot(db, random).city_value]))
  const owners = new Map([[employer, '济南市'], [officeOwner, '北京市'], ...random.some([...homes], 110)])

  seedCompanies(db, random, owners)
  seedPosts(db, random, homes)
  seedEmployer(db, random, employer, '济南市')
  seedEmployer(db, random, officeOwner, '北京市')
  seedUnfinishedCompanies(db, random)

  seedResumes(db, random)
  Object.assign(inventResume(db, random, worker, '济南市'), {
    types: ['木工', '瓦工'].map((name) => inventExpectation(db, random, workTypeNamed(name))),
    member_introduce: '做了十六年木工，后来也做瓦工，住宅、学校、厂房都干过，能看图放线，自带工具，可带三四个人一起进场。',
    member_certificate: '/images/certificate/3.png,/images/certificate/8.png',
    projects: inventProjects(db, random, 2),
    score_ratio: 90,
  })
  seedHistory(db, random, worker, employer)
}
