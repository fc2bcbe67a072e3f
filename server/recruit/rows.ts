import { dayOf, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import type { Member } from '../members/memberData'
import { memberById, profileOf, realNameOf, verifiedFlag } from '../members/profiles'
import type { Point } from '../places/areas'
import { payText } from './codes'
import { distanceTo } from './filters'
import type { Mark } from './markData'
import { isUrgent, type Post, type PostRow, rowNames } from './postData'
import type { Resume } from './resumeData'

type Flag = 0 | 1

type Marker = Pick<Member, 'member_id'>

export const isMark = (mark: Mark, member: Marker, kind: Mark['kind'], type: 1 | 2, target: number) =>
  mark.target === target && mark.type === type && mark.kind === kind && mark.member_id === member.member_id

export const hasMark = (db: Db, member: Member | null, kind: Mark['kind'], type: 1 | 2, target: number): Flag =>
  member && db.marks.some((mark) => isMark(mark, member, kind, type, target)) ? 1 : 0

/** What lists and details of posts have in common. */
export function postFields(db: Db, post: Post, from: Point | null) {
  return {
    id: post.id,
    position_type: post.position_type,
    position_name: post.position_name,
    is_self: post.is_self,
    city_value: post.city_value,
    city_text: post.city_text,
    address: post.address,
    distance: distanceTo(post, from),
    mobile: post.mobile,
    shiming: Number(!!memberById(db, post.member_id).identity) as Flag,
    create_time: post.create_time,
    failure_start_time: post.failure_start_time,
    failure_time: post.failure_time,
  }
}

export const urgentUntil = (post: Post, now = unixNow()) => (isUrgent(post, now) ? Math.max(post.pinned_until, post.urgent_until) : 0)

/** A post in a list of posts, shown by the work type that the list asked for. */
export const jobRow = (db: Db, post: Post, row: PostRow, member: Member | null, from: Point | null) => ({
  ...postFields(db, post, from),
  type_id: row.id,
  type_name: row.type_name,
  type_name_list: rowNames(post),
  expire_time: urgentUntil(post),
  is_see: hasMark(db, member, 'view', 2, row.id),
})

const workerFields = (db: Db, resume: Resume, viewer: Member | null) => ({
  ...profileOf(memberById(db, resume.member_id)),
  member_resume_id: resume.member_resume_id,
  active_time: resume.active_time,
  member_introduce: resume.member_introduce,
  is_see: hasMark(db, viewer, 'view', 1, resume.member_resume_id),
})

/** A worker in a list of workers. */
export const workerRow = (db: Db, resume: Resume, member: Member | null) => ({
  ...workerFields(db, resume, member),
  real_name: realNameOf(memberById(db, resume.member_id)),
  area_arr: resume.work_city.map(({ area_name }) => area_name),
  job_type_arr: resume.types.map(({ job_name }) => ({ job_name })),
  method: resume.types[0]?.method ?? 0,
  job_type_price: resume.types[0]?.start_salary ? payText(resume.types[0]) : '',
  member_mobile: resume.member_mobile,
  max_expire_time: resume.pinned_until,
  is_self: resume.is_self,
})

/** The work types of a resume as others see them. */
export const wantedTypes = (resume: Resume) =>
  resume.types.map((type) => ({
    id: type.id,
    job_name: type.job_name,
    method: type.method,
    start_salary: type.start_salary,
    end_salary: type.end_salary,
    unit: type.unit,
    job_cycle: type.job_cycle,
    job_mode: type.job_mode,
    job_personnel: type.job_personnel,
    job_level: type.job_level,
  }))

/** A worker in a list that is grouped by days. */
export const datedWorkerRow = (db: Db, resume: Resume, member: Member, time: number, notes = '') => ({
  ...workerFields(db, resume, member),
  name: realNameOf(memberById(db, resume.member_id)),
  personal_id: verifiedFlag(memberById(db, resume.member_id)),
  expire_time: resume.pinned_until > unixNow() ? resume.pinned_until : 0,
  type: wantedTypes(resume),
  notes,
  create_at: dayOf(time),
})

export const findRow = (db: Db, rowId: number) => {
  for (const post of db.posts) {
    const row = post.rows.find(({ id }) => id === rowId)
    if (row) return { post, row }
  }
}

export const findResume = (db: Db, id?: number | string) => db.resumes.find(({ member_resume_id }) => member_resume_id === Number(id))

export const resumeOf = (db: Db, member: Member) => db.resumes.find(({ member_id }) => member_id === member.member_id)
