import type { AreaEntry } from '../../src/utils/areas'
import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { update } from '../core/rows'
import { inventSpot } from '../invent/spots'
import { type Member, memberByPart, membersLike } from '../members/memberData'
import { areaById, areaLine, cityNamed } from '../places/areas'
import { codes } from './codes'
import { linesFor, type Trade, tradeOf } from './trades'
import { groupOf, neighboursOf, type WorkType, workTypeNamed, workTypes } from './workTypes'

/** A work type that somebody looks for, with pay and strengths as codes. */
export interface Expectation {
  member_resume_type_id: number
  id: number
  job_type_id: number
  job_name: string
  method: number
  selected_values: [min: number, max: number]
  start_salary: number | ''
  end_salary: number | ''
  unit: number
  unitTxt: string
  paymentTxet: string
  job_cycle: number
  job_mode: number
  job_personnel: number
  job_level: number
  advantage: string
  /** End of the precise recommendation for this type; 0 for none. */
  precise_end_time: number
}

interface ResumeProject {
  member_resume_project_id: number
  project_experience: string
  /** Picture addresses, comma text. */
  project_images: string
}

/** An area as the app's pickers hand it over. */
export type ChosenArea = Omit<AreaEntry, 'children'>

export interface Resume {
  member_resume_id: number
  member_id: number
  member_mobile: string
  duty_time: number
  work_city: ChosenArea[]
  member_introduce: string
  /** Picture addresses, comma text. */
  member_certificate: string
  types: Expectation[]
  projects: ResumeProject[]
  score_ratio: number
  /** Unix seconds, like all times here. */
  active_time: number
  create_time: number
  pinned_until: number
  last_order_area_list: ChosenArea[]
  member_resume_status: 0 | 1
  is_self: number
  /** Posts that its owner opened lately, and how often employers opened it. */
  log_worker: number
  log_boss: number
}

declare module '../core/db' {
  interface Db {
    resumes: Resume[]
    lastResumeId: number
    lastResumeTypeId: number
    lastProjectId: number
  }
}

const attitudes = [
  '吃苦耐劳，服从安排',
  '干活利索，不留尾巴',
  '为人踏实，长期短期都可以',
  '自带工具，随时能走',
  '能带三五个人一起进场',
  '希望找包吃住的工地',
  '不怕远，车票能报销优先',
  '希望离家近一些',
  '工资日结或月结都行',
  '可以先试工一天',
]
const projects = [
  '高层住宅楼，总面积6万平方，从地下室一直做到封顶。',
  '中学教学楼改造，暑假两个月按时交付。',
  '物流园厂房4栋，带班12人。',
  '三甲医院门诊楼，参加过市优质工程验收。',
  '商业综合体公区装修，夜间施工，无安全事故。',
  '老旧小区改造，涉及32栋楼。',
  '产业园研发楼，配合总包完成创优。',
  '连锁酒店翻新186间客房，45天完成。',
  '地铁站机电安装，负责站厅层。',
  '别墅整装，从水电到收尾全程参与。',
]

const pictures = (folder: string, random: Random, count: number) =>
  Array.from({ length: count }, () => `/images/${folder}/${random.int(1, 24)}.png`).join(',')

export function chosenArea(areaId: number): ChosenArea {
  const area = areaById.get(areaId)!
  const { province, city, district } = areaLine(areaId)
  return {
    area_id: area.area_id,
    area_name: area.area_name,
    area_parent_id: area.area_parent_id,
    area_deep: area.area_deep,
    merger_name: area.merger_name,
    country: '中国',
    province: province.area_name,
    province_id: province.area_id,
    city: city?.area_name ?? '',
    city_id: city?.area_id ?? '',
    county: district?.area_name ?? '',
    county_id: district?.area_id ?? '',
  }
}

const strengthFields = ['job_cycle', 'job_mode', 'job_level', 'job_personnel'] as const

export const advantageText = (type: Pick<Expectation, (typeof strengthFields)[number]>) =>
  strengthFields
    .map((key) => codes[key][type[key] ?? 0])
    .filter(Boolean)
    .join('、')

/** Pay and its places on the wheels of the salary popup. */
function wishPay(random: Random, trade: Trade) {
  const method = random.chance(0.3) ? 4 : trade.day && random.chance(0.7) ? 1 : trade.month ? 2 : 4
  if (method === 4) return { method, wheels: 4, start_salary: '', end_salary: '', unit: 1 } as const
  const [step, low, [from, to]] = method === 1 ? [100, 1, trade.day!] : [1000, 2, trade.month!]
  const start = random.int(from, to)
  return {
    method,
    wheels: start - low,
    start_salary: start * step,
    end_salary: (start + 1) * step,
    unit: method,
  }
}

function inventExpectation(db: Db, random: Random, type: WorkType): Expectation {
  const { wheels, ...pay } = wishPay(random, tradeOf(groupOf(type)))
  const strengths = {
    job_cycle: random.int(1, 3),
    job_mode: random.int(1, 3),
    job_personnel: random.pick([1, 1, 1, 2, 3]),
    job_level: random.pick([1, 2, 3, 3]),
  }
  return {
    member_resume_type_id: ++db.lastResumeTypeId,
    id: type.id,
    job_type_id: type.id,
    job_name: type.job_name,
    ...pay,
    selected_values: [wheels, wheels],
    unitTxt: `元/${codes.unit[pay.unit]}`,
    paymentTxet: codes.method[pay.method]!,
    ...strengths,
    advantage: advantageText(strengths),
    precise_end_time: 0,
  }
}

function introduce(random: Random, types: WorkType[]) {
  const type = types[0]!
  const years = random.int(2, 28)
  const skills = linesFor(
    tradeOf(groupOf(type)).skills,
    types.map(({ job_name }) => job_name),
  )
  switch (random.int(0, 6)) {
    case 0:
      return ''
    case 1:
      return `${years}年${type.job_name}，${random.pick(attitudes)}。`
    case 2:
      return `${random.pick(skills)}，${random.pick(attitudes)}。`
    case 3:
      return `本人从事${type.job_name}${years}年，${random.some(skills, 2).join('，')}。` + `${random.some(attitudes, 2).join('，')}。`
    case 4:
      return `${random.some(skills, 3).join('，')}。`
    case 5:
      return `干了${years}年。${random.pick(skills)}，${random.pick(attitudes)}。`
    default:
      return (
        `${years}年工地经验，${random.some(skills, 3).join('，')}。做过住宅、学校、厂房等项目，熟悉现场流程，` +
        `能看图、能放线、能配合其他工种。${random.some(attitudes, 3).join('，')}。有活请直接打电话，白天可能在架子上接不到，看到会回。`
      )
  }
}

export function newResume(db: Db, member: Member, fields: Partial<Resume> = {}): Resume {
  const now = unixNow()
  const resume: Resume = {
    member_resume_id: ++db.lastResumeId,
    member_id: member.member_id,
    member_mobile: member.member_mobile,
    duty_time: 1,
    work_city: [],
    member_introduce: '',
    member_certificate: '',
    types: [],
    projects: [],
    score_ratio: 0,
    active_time: now,
    create_time: now,
    pinned_until: 0,
    last_order_area_list: [],
    member_resume_status: 1,
    is_self: 4,
    log_worker: 0,
    log_boss: 0,
    ...fields,
  }
  db.resumes.push(resume)
  return resume
}

/** Most workers have one of these trades. */
const popular = ['木工', '钢筋工', '水电工', '电焊工', '小工'].map(workTypeNamed)
const common = [
  '木工',
  '钢筋工',
  '瓦工',
  '水电工',
  '电工',
  '电焊工',
  '油漆工',
  '小工',
  '普工',
  '架子工',
  '贴砖工',
  '防水工',
  '抹灰工',
  '装修木工',
  '挖掘机司机',
  '塔吊司机',
  '施工员',
  '砌筑工',
  '混凝土工',
  '吊顶工',
].map(workTypeNamed)

const inventProjects = (db: Db, random: Random, count: number): ResumeProject[] =>
  random.some(projects, count).map((project_experience) => ({
    member_resume_project_id: ++db.lastProjectId,
    project_experience,
    project_images: random.chance(0.6) ? pictures('site', random, random.int(1, 5)) : '',
  }))

function inventResume(db: Db, random: Random, member: Member): Resume {
  const now = unixNow()
  const first = random.pick(random.pick([popular, popular, common, workTypes]))
  const types = [first, ...random.some(neighboursOf(first), random.pick([0, 0, 1, 1, 2, 3, 4]))]
  const spot = inventSpot(random, member.city)
  const areas = [random.chance(0.5) ? spot.city_id : spot.area_id]
  if (random.chance(0.2)) areas.push(inventSpot(random).city_id)
  return newResume(db, member, {
    duty_time: random.pick([1, 1, 1, 2, 3, 4]),
    work_city: areas.map(chosenArea),
    member_introduce: introduce(random, types),
    member_certificate: random.chance(0.25) ? pictures('certificate', random, random.int(1, 4)) : '',
    types: types.map((type) => inventExpectation(db, random, type)),
    projects: inventProjects(db, random, random.pick([0, 0, 0, 1, 2, 3])),
    active_time:
      now - random.pick([random.int(0, 1700), random.int(1800, 40_000), random.int(40_000, 600_000), random.int(600_000, 6_000_000)]),
    create_time: now - random.int(1, 300) * day,
    pinned_until: random.chance(0.05) ? now + random.int(-3, 9) * day : 0,
    is_self: random.chance(0.1) ? 2 : 4,
    log_worker: random.int(0, 40),
    log_boss: random.int(0, 25),
  })
}

seed('resumes', [], (db, random) => {
  for (const member of membersLike(db, 1)) inventResume(db, random, member)
  update(inventResume(db, random, memberByPart(db, 'worker')), {
    work_city: [chosenArea(cityNamed('济南市').area_id)],
    types: ['木工', '瓦工'].map((name) => inventExpectation(db, random, workTypeNamed(name))),
    member_introduce: '做了五年木工，后来也做瓦工，住宅、学校、厂房都干过，能看图放线，自带工具，可带三四个人一起进场。',
    member_certificate: '/images/certificate/3.png,/images/certificate/8.png',
    projects: inventProjects(db, random, 2),
    score_ratio: 90,
  })
})

seed('lastResumeId', 6000)
seed('lastResumeTypeId', 20_000)
seed('lastProjectId', 900)
