import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { memberByPart } from '../members/memberData'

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

declare module '../core/db' {
  interface Db {
    marks: Mark[]
  }
}

const lists: [Mark['kind'], Mark['type'], count: number, notes: string[]][] = [
  ['view', 2, 26, ['']],
  ['favorite', 2, 12, ['']],
  ['unsuitable', 2, 3, ['距离太远', '工资偏低', '']],
  ['view', 1, 23, ['']],
  ['favorite', 1, 11, ['']],
  ['unsuitable', 1, 4, ['经验不够', '工价谈不拢', '']],
]

/** Some time in the last nine days. */
const lately = (random: Random) => unixNow() - random.int(100, 9 * day)

/** What the member can mark: resumes and open posts of others. */
const targetsFor = (db: Db, member_id: number, type: Mark['type']) =>
  type === 1
    ? db.resumes.filter((resume) => resume.member_id !== member_id).map((resume) => resume.member_resume_id)
    : db.posts.filter((post) => post.member_id !== member_id && post.status === 1).map(({ rows }) => rows[0].id)

seed('marks', [], (db, random) => {
  const employer = memberByPart(db, 'employer')
  for (const { member_id } of [memberByPart(db, 'worker'), employer]) {
    for (const [kind, type, count, notes] of lists) {
      for (const target of random.some(targetsFor(db, member_id, type), count)) {
        db.marks.push({ member_id, kind, type, target, notes: random.pick(notes), time: lately(random) })
      }
    }
  }
  for (const { member_id, rows } of db.posts) {
    if (member_id !== employer.member_id) continue
    for (const viewer of random.some(db.resumes, random.int(0, 28))) {
      db.marks.push({
        member_id: viewer.member_id,
        kind: 'view',
        type: 2,
        target: rows[0].id,
        notes: '',
        time: lately(random),
      })
    }
  }
})
