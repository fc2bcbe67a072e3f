import type { Random } from '../core/random'
import type { Data } from './all'
import type { Member } from './members'
import type { CallRecord, Mark, Promotion } from './recruit'

/** The number a privacy call goes through (nobody has it), and the one that marks a call without it. */
export const middleNumber = '14000000000'
export const directNumber = '18888888888'

/** Who is always on the phone: a call to this resume or this row of a post answers 1000. */
export const busyLines = { resume: 6005, postRow: 8005 }

const day = 86_400

type Somebody = Pick<Member, 'member_id'>

/** What a seeker and an employer have looked at, marked, called and paid so far. */
export function seedHistory(db: Data, random: Random, worker: Member, employer: Member) {
  Object.assign(db, { marks: [], calls: [], promotions: [], complaints: [], benefits: new Map() })
  const now = Math.floor(Date.now() / 1000)
  const resumes = db.resumes.filter(({ member_id }) => member_id !== worker.member_id)
  const ownResume = db.resumes.find(({ member_id }) => member_id === worker.member_id)!
  const ownPosts = db.posts.filter(({ member_id }) => member_id === employer.member_id)
  const posts = db.posts.filter(({ member_id, status }) => status === 1 && member_id !== employer.member_id)
  const resumeIds = resumes.map(({ member_resume_id }) => member_resume_id)
  const rowIds = posts.map(({ rows }) => rows[0].id)

  function mark({ member_id }: Somebody, kind: Mark['kind'], type: 1 | 2, ids: number[], reasons = ['']) {
    for (const target of ids) {
      const notes = random.pick(reasons)
      db.marks.push({ member_id, kind, type, target, notes, time: now - random.int(100, 9 * day) })
    }
  }

  for (const member of [worker, employer]) {
    mark(member, 'view', 2, random.some(rowIds, 26))
    mark(member, 'favorite', 2, random.some(rowIds, 12))
    mark(member, 'unsuitable', 2, random.some(rowIds, 3), ['距离太远', '工资偏低', ''])
    mark(member, 'view', 1, random.some(resumeIds, 23))
    mark(member, 'favorite', 1, random.some(resumeIds, 11))
    mark(member, 'unsuitable', 1, random.some(resumeIds, 4), ['经验不够', '工价谈不拢', ''])
  }
  for (const post of ownPosts) {
    for (const viewer of random.some(resumes, random.int(0, 28))) mark(viewer, 'view', 2, [post.rows[0].id])
  }

  const call = (caller: Somebody, called: Somebody, about: Partial<CallRecord>) =>
    db.calls.push({
      id: 7001 + db.calls.length,
      caller_member_id: caller.member_id,
      called_member_id: called.member_id,
      type_id: 0,
      member_resume_id: 0,
      displayNumber: random.chance(0.2) ? directNumber : middleNumber,
      time: now - random.int(600, 7 * day),
      duration: random.chance(0.25) ? 0 : random.int(8, 900),
      ...about,
    })

  for (const caller of [worker, ...random.some(resumes, 14)]) {
    call(caller, employer, { type_id: random.pick(ownPosts).rows[0].id })
  }
  for (const resume of random.some(resumes, 8)) {
    call(employer, resume, { member_resume_id: resume.member_resume_id })
  }
  for (const post of random.some(posts, 7)) call(worker, post, { type_id: post.rows[0].id })
  for (const post of random.some(posts, 6)) {
    call(post, worker, { member_resume_id: ownResume.member_resume_id })
  }

  const pay = ({ member_id }: Member, days: number, order: Pick<Promotion, 'kind' | 'source_id' | 'price_id'>) =>
    db.promotions.push({
      ...order,
      id: 40_001 + db.promotions.length,
      member_id,
      order_type: member_id === worker.member_id ? 1 : 2,
      areas: [],
      pay_status: 20,
      create_time: now - days * day,
    })

  pay(employer, 41, { kind: 'top', source_id: ownPosts[0].id, price_id: 6 })
  pay(employer, 9, { kind: 'top', source_id: ownPosts[1].id, price_id: 4 })
  pay(employer, 9, { kind: 'msg', source_id: ownPosts[0].id, price_id: 2 })
  pay(worker, 12, { kind: 'top', source_id: ownResume.member_resume_id, price_id: 2 })
}
