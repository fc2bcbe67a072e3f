import { day, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { type Member, memberByPart } from '../members/memberData'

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

declare module '../core/db' {
  interface Db {
    calls: CallRecord[]
  }
}

/** The number a privacy call goes through (nobody has it), and the one that marks a call without it. */
export const middleNumber = '14000000000'
export const directNumber = '18888888888'

/** Who is always on the phone: a call to this resume or this row of a post answers 1000. */
export const busyLines = { resume: 6005, postRow: 8005 }

type Somebody = Pick<Member, 'member_id'>

seed('calls', [], (db, random) => {
  const worker = memberByPart(db, 'worker')
  const employer = memberByPart(db, 'employer')
  const ownResume = db.resumes.find(({ member_id }) => member_id === worker.member_id)!
  const ownPosts = db.posts.filter(({ member_id }) => member_id === employer.member_id)
  const resumes = db.resumes.filter((resume) => resume !== ownResume)
  const posts = db.posts.filter((post) => post.status === 1 && !ownPosts.includes(post))

  const call = (caller: Somebody, called: Somebody, about: Partial<CallRecord>) =>
    db.calls.push({
      id: 7001 + db.calls.length,
      caller_member_id: caller.member_id,
      called_member_id: called.member_id,
      type_id: 0,
      member_resume_id: 0,
      displayNumber: random.chance(0.2) ? directNumber : middleNumber,
      time: unixNow() - random.int(600, 7 * day),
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
})
