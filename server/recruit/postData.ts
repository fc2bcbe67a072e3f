import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { type Some, update } from '../core/rows'
import { inventSpot } from '../invent/spots'
import { type Member, memberByPart, membersLike } from '../members/memberData'
import { areaById } from '../places/areas'
import { codes, type Pay, payText } from './codes'
import { linesFor, type Trade, tradeOf } from './trades'
import { writeNotice, writeTender } from './wording'
import { groupOf, neighboursOf, placeInPicker, type WorkType, workTypeNamed, workTypes } from './workTypes'

/** A work type of a post; seekers open, mark and call a post by the id of one of these. */
export interface PostRow extends Pay {
  id: number
  work_id: number
  type_name: string
  people_num: number
  duration: number
  /** Place of the type in the picker's tree. */
  active_index: number
  index: number
  indexs: number
  job_parent: number
  text: string
}

export interface Post {
  id: number
  member_id: number
  company_id: number | ''
  /** 1 job, 2 subcontract. */
  position_type: 1 | 2
  /** 1 open, 2 closed, 3 waits for the owner's real name, 0 failed review. */
  status: 0 | 1 | 2 | 3
  rows: Some<PostRow>
  text: string
  hidden_title: string
  /** Project of a subcontract, or the own title of a post with `is_self` 6. */
  position_name: string
  name: string
  mobile: string
  address: string
  area_id: number
  city_value: string
  city_text: string
  lng: number | string
  lat: number | string
  user_adress: string
  /** 2 is called without a privacy number, 6 carries its own title, 4 comes from the app. */
  is_self: number
  inviter_id: string
  /** Unix seconds, like all times here. */
  create_time: number
  failure_start_time: number
  failure_time: number
  failure_name: string
  /** Ends of the paid pin and of the urgent mark; 0 for none. */
  pinned_until: number
  urgent_until: number
  /** Why the platform or the owner closed it. */
  failureTxt: string
  reason: string
  is_precise: 0 | 1
  is_open_board: 0 | 1
  /** The owner's order of their own posts, low first. */
  rank: number
}

declare module '../core/db' {
  interface Db {
    posts: Post[]
    lastPostId: number
    lastPostRowId: number
  }
}

export const validity = [
  { name: '7天', time: 7 },
  { name: '15天', time: 15 },
  { name: '30天', time: 30 },
  { name: '长期有效', time: 365 },
]

export const isUrgent = (post: Post, now: number) => Math.max(post.pinned_until, post.urgent_until) > now

export const rowNames = (post: Post) => post.rows.map((row) => row.type_name).join(',')

/** City, district and work types, as every page titles a post. */
const postTitle = (post: Post, typeNames = rowNames(post).replace(/,/g, '、')) =>
  post.is_self === 6 ? post.position_name : `${post.city_value}${post.city_text}招${typeNames}${post.position_type === 2 ? '分包' : ''}`

function inventPay(random: Random, trade: Trade): Pay {
  if (random.chance(0.12)) return { method: 4, start_salary: '', end_salary: '', unit: 1 }
  const ways = [trade.day, trade.day, trade.month, trade.measure]
  const way = random.pick([0, 1, 2, 3].filter((index) => ways[index]))
  if (way === 3) {
    const [unit, low, high] = trade.measure!
    const start = random.int(low, high)
    return { method: 3, start_salary: start * 10, end_salary: (start + random.int(1, 2)) * 10, unit }
  }
  const [low, high] = ways[way]!
  const start = random.int(low, high)
  return way === 2
    ? { method: 2, start_salary: start * 1000, end_salary: (start + random.int(1, 3)) * 1000, unit: 2 }
    : { method: 1, start_salary: start * 100, end_salary: (start + 1) * 100, unit: 1 }
}

function inventRow(db: Db, random: Random, type: WorkType): PostRow {
  const trade = tradeOf(groupOf(type))
  const pay = inventPay(random, trade)
  const people_num = random.pick(trade.day ? [1, 1, 2, 2, 2, 3, 3, 4, 5] : [1, 1, 1, 2])
  const duration = random.pick(trade.day ? [1, 2, 3, 3, 4, 4, 5, 5, 6] : [4, 5, 5, 5, 6])
  return {
    id: ++db.lastPostRowId,
    work_id: type.id,
    type_name: type.job_name,
    ...pay,
    people_num,
    duration,
    ...placeInPicker(type),
    text: [payText(pay), codes.method[pay.method], codes.people_num[people_num], codes.duration[duration]]
      .filter((text, index) => index !== 1 || pay.method !== 4)
      .join(' | '),
  }
}

/** Common trades come up more often than rare ones. */
const common = [
  '钢筋工',
  '木工',
  '混凝土工',
  '砌筑工',
  '抹灰工',
  '架子工',
  '小工',
  '普工',
  '贴砖工',
  '油漆工',
  '刮腻子工',
  '电工',
  '水电工',
  '电焊工',
  '防水工',
  '消防工',
  '吊顶工',
  '瓦工',
  '挖掘机司机',
  '施工员',
  '钢结构安装工',
  '弱电工',
  '通风工',
].map(workTypeNamed)

const inventTypes = (random: Random, first: WorkType, subcontract: boolean): Some<WorkType> => [
  first,
  ...random.some(neighboursOf(first), random.pick(subcontract ? [0, 1, 2] : [0, 0, 0, 1, 1, 2, 4])),
]

/** Seconds since a post came out: a good part is from today and yesterday. */
const inventAge = (random: Random) =>
  random.pick([random.int(60, 20_000), random.int(20_000, 2 * day), random.int(day, 7 * day), random.int(5 * day, 45 * day)])

/** A post of a member in their own city, for a work type and perhaps some like it. */
function inventPost(db: Db, random: Random, owner: Member, first: WorkType, fields: Partial<Post> = {}) {
  const company = db.recruitCompanies.find(({ member_id }) => member_id === owner.member_id)
  const spot = inventSpot(random, owner.city)
  const now = unixNow()
  const position_type = fields.position_type ?? (random.chance(0.2) ? 2 : 1)
  const types = inventTypes(random, first, position_type === 2)
  const rows = types.map((type) => inventRow(db, random, type)) as Some<PostRow>
  const create_time = now - inventAge(random)
  const limited = random.chance(0.35) ? validity.filter(({ time }) => create_time + time * day > now + day) : []
  const valid = limited.length ? random.pick(limited) : validity.at(-1)!
  const trade = tradeOf(groupOf(types[0]))
  const duties = linesFor(
    trade.duties,
    types.map(({ job_name }) => job_name),
  )
  const write = position_type === 2 ? writeTender : writeNotice
  const titled = position_type === 1 && random.chance(0.06)
  const post: Post = {
    id: ++db.lastPostId,
    member_id: owner.member_id,
    company_id: company?.id ?? '',
    position_type,
    status: 1,
    rows,
    text: write(random, { spot, rows, duties, isCraft: !!trade.day }),
    hidden_title: '',
    position_name: position_type === 2 ? spot.site : titled ? `${spot.site}急招${rows[0].type_name}` : '',
    name: owner.nickname,
    mobile: owner.member_mobile,
    address: random.chance(0.96) ? spot.address : '',
    area_id: spot.area_id,
    city_value: spot.city_value,
    city_text: spot.city_text,
    lng: spot.lng,
    lat: spot.lat,
    user_adress: random.chance(0.9) ? areaById.get(spot.province_id)!.area_name.replace(/[省市]$/, '') : '',
    is_self: titled ? 6 : random.pick([4, 4, 4, 4, 0, 0, 2]),
    inviter_id: '',
    create_time,
    failure_start_time: create_time,
    failure_time: create_time + valid.time * day,
    failure_name: valid.name,
    pinned_until: random.chance(0.015) ? now + random.int(1, 7) * day : 0,
    urgent_until: random.chance(0.07) ? now + random.int(1, 5) * day : 0,
    failureTxt: '',
    reason: '',
    is_precise: 0,
    is_open_board: 1,
    rank: db.lastPostId,
    ...fields,
  }
  post.hidden_title = postTitle(post)
  db.posts.push(post)
}

/** Posts in every state; there are workers for each. */
function seedEmployer(db: Db, random: Random, owner: Member) {
  const offer = (fields: Partial<Post>) => inventPost(db, random, owner, random.pick(common), fields)
  const jobs: [name: string, fields?: Partial<Post>][] = [
    ['木工'],
    ['钢筋工'],
    ['水电工', { pinned_until: unixNow() + 3 * day }],
    ['电焊工'],
    ['小工', { is_open_board: 0 }],
  ]
  for (const [name, fields] of jobs) inventPost(db, random, owner, workTypeNamed(name), { position_type: 1, ...fields })
  offer({ position_type: 2 })
  offer({ position_type: 1, status: 2, reason: '已招满' })
  offer({
    position_type: 2,
    status: 2,
    failureTxt: '超过有效期，系统自动关闭',
    failure_time: unixNow() - day,
  })
  offer({ position_type: 1, status: 0, text: '招工，加微信详聊，先交200元押金', failureTxt: '存在敏感信息' })
  offer({ position_type: 1, status: 3 })
}

seed('posts', [], (db, random) => {
  const owners = membersLike(db, 2)
  for (let count = 0; count < 1500; count++) {
    inventPost(db, random, random.pick(owners), random.pick(random.chance(0.6) ? common : workTypes))
  }
  const [marked, bare] = db.posts.slice(20)
  marked!.text = `<b>长期招工</b>，工资 >= 300/天 & 包吃住，不收任何费用。`
  update(bare!, { text: '招工', name: '', user_adress: '' })
  for (const part of ['employer', 'officeOwner'] as const) seedEmployer(db, random, memberByPart(db, part))
})

seed('lastPostId', 3000)
seed('lastPostRowId', 8000)
