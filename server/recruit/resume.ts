import { endpoints } from '../../src/api/endpoints/all'
import type { ResumeJobType } from '../../src/api/types/resume'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { idList } from '../core/fields'
import { fail, handle } from '../core/handle'
import { update } from '../core/rows'
import type { Member } from '../members/memberData'
import { profileOf, realNameOf } from '../members/profiles'
import { areaById } from '../places/areas'
import { advantageText, chosenArea, type Expectation, newResume, type Resume } from './resumeData'
import { resumeOf } from './rows'
import { findWorkType } from './workTypes'

const { index, work } = endpoints

const days = (seconds: number) => Math.max(Math.ceil(seconds / day), 0)

function rankOf(db: Db, resume: Resume, now: number) {
  const isPinned = (each: Resume) => each.pinned_until > now
  const ahead = db.resumes.filter((other) =>
    isPinned(other) === isPinned(resume) ? other.active_time > resume.active_time : isPinned(other),
  )
  return ahead.length + 1
}

/** The fields of an expectation as the app saved them. */
const choices = ({ member_resume_type_id: _, precise_end_time: __, ...row }: Expectation): ResumeJobType => row

handle(work.member_resume_info, ({ member, db }) => {
  const resume = resumeOf(db, member)
  if (!resume) return null
  const now = unixNow()
  const { types, projects: _, work_city, pinned_until, ...fields } = resume
  return {
    ...fields,
    ...profileOf(member),
    bank_real_name: realNameOf(member),
    work_city,
    area_ids: work_city.map(({ area_id }) => area_id).join(','),
    job_type_list: types.map((row) => ({
      id: row.id,
      job_name: row.job_name,
      member_resume_type_id: row.member_resume_type_id,
      precise_end_time: row.precise_end_time,
      expand_text: JSON.stringify(choices(row)),
    })),
    job_temp_list: types.map(choices),
    member_resume_rank: rankOf(db, resume, now),
    member_resume_top_count: days(pinned_until - now),
    top_order_expire_time: pinned_until > now ? pinned_until : 0,
  }
})

interface PersonFields {
  member_name?: string
  member_sex?: number | string
  member_age?: number | string
}

/** Name, sex and age stand in the member's profile, which the resume shows. */
function keepPerson(member: Member, { member_name, member_sex, member_age }: PersonFields) {
  if (member_name) member.nickname = member_name
  if (Number(member_sex)) member.member_sex = Number(member_sex) === 2 ? 2 : 1
  const age = Number(member_age)
  if (age && age !== profileOf(member).member_age) {
    member.member_birthday = `${new Date().getFullYear() - age}-01-01`
  }
}

const chosenAreas = (db: Db, ids: unknown) =>
  idList(String(ids ?? ''))
    .filter((id) => areaById.has(id))
    .slice(0, 3)
    .map(chosenArea)

handle(work.create_member_resume, ({ query, member, db }) => {
  if (!query.member_mobile) fail(100, '请输入您的联系方式')
  keepPerson(member, query)
  const resume = resumeOf(db, member) ?? newResume(db, member)
  update(resume, { member_mobile: query.member_mobile, work_city: chosenAreas(db, query.area_ids) })
  return { member_resume_id: resume.member_resume_id }
})

const edited = ['member_mobile', 'duty_time', 'member_introduce', 'member_certificate', 'score_ratio'] as const

handle(work.update_member_resume, ({ query, member, db }) => {
  const resume = resumeOf(db, member) ?? fail(100, '请先创建简历')
  keepPerson(member, query)
  for (const field of edited) if (query[field] !== undefined) update(resume, { [field]: query[field] })
  if (query.area_ids !== undefined) resume.work_city = chosenAreas(db, query.area_ids)
  update(resume, { active_time: unixNow(), member_resume_status: 1 })
})

/** The list replaces the stored one; known rows keep their id and their benefits. */
handle(work.create_member_resume_type_batch, ({ query, member, db }) => {
  if (query.list.length > 5) fail(100, '最多添加5个职位')
  const resume = resumeOf(db, member) ?? newResume(db, member)
  resume.types = query.list.map((row) => {
    const type = findWorkType(Number(row.job_type_id ?? row.id)) ?? fail(100, '工种不存在')
    const stored = resume.types.find(({ member_resume_type_id: id }) => id === Number(row.member_resume_type_id))
    const strengths = {
      job_cycle: row.job_cycle ?? 0,
      job_mode: row.job_mode ?? 0,
      job_personnel: row.job_personnel ?? 0,
      job_level: row.job_level ?? 0,
    }
    return {
      ...strengths,
      member_resume_type_id: stored?.member_resume_type_id ?? ++db.lastResumeTypeId,
      precise_end_time: stored?.precise_end_time ?? 0,
      id: type.id,
      job_type_id: type.id,
      job_name: type.job_name,
      method: row.method ?? 0,
      selected_values: row.selected_values ?? [4, 4],
      start_salary: row.start_salary ?? '',
      end_salary: row.end_salary ?? '',
      unit: row.unit ?? 1,
      unitTxt: row.unitTxt ?? '',
      paymentTxet: row.paymentTxet ?? '',
      advantage: row.advantage ?? advantageText(strengths),
    }
  })
})

handle(work.get_member_resume_project_list, ({ member, db }) => {
  const resume = resumeOf(db, member)
  return resume?.projects.map((project) => ({ ...project, member_resume_id: resume.member_resume_id })) ?? []
})

handle(work.create_member_resume_project, ({ query, member, db }) => {
  if (!query.project_experience) fail(100, '请输入项目经验')
  const { project_experience, project_images } = query
  const resume = resumeOf(db, member) ?? newResume(db, member)
  resume.projects.push({ member_resume_project_id: ++db.lastProjectId, project_experience, project_images })
})

function ownProject(db: Db, member: Member, id: unknown) {
  return resumeOf(db, member)?.projects.find((each) => each.member_resume_project_id === Number(id)) ?? fail(100, '项目经验不存在')
}

handle(work.update_member_resume_project, ({ query, member, db }) => {
  if (!query.project_experience) fail(100, '请输入项目经验')
  const { project_experience, project_images } = query
  update(ownProject(db, member, query.member_resume_project_id), { project_experience, project_images })
})

handle(work.delete_member_resume_project, ({ query, member, db }) => {
  const project = ownProject(db, member, query.member_resume_project_id)
  const resume = resumeOf(db, member)!
  resume.projects = resume.projects.filter((each) => each !== project)
})

handle(index.countdown, ({ member, db }) => {
  const until = resumeOf(db, member)?.pinned_until ?? 0
  return until > unixNow() ? { resume: until } : {}
})
