import { endpoints } from '../../src/api/endpoints/all'
import { userIdOf } from '../chat/messageData'
import { day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import type { Member } from '../members/memberData'
import { memberById, profileOf, realNameOf } from '../members/profiles'
import { areaLine, cityNamed } from '../places/areas'
import { pointOf } from '../places/distance'
import { askedFirst, comparePosts, fitsWorker, fittingRows, type WorkerFilter } from './filters'
import type { Post } from './postData'
import { findResume, findRow, hasMark, isMark, jobRow, postFields, resumeOf, urgentUntil, wantedTypes, workerRow } from './rows'
import { recommendedTypes, workTypeNamed, workTypeTree } from './workTypes'

const { work } = endpoints

handle(work.job_type_list, () => workTypeTree, { guest: true })

handle(
  work.recommendPosition,
  () => Object.entries(recommendedTypes).map(([name, tool]) => ({ id: workTypeNamed(name).id, name, icon: `/images/trade/${tool}.svg` })),
  { guest: true },
)

handle(
  work.jobList,
  ({ query, member, db }) => {
    const now = unixNow()
    const from = pointOf(query)
    const rowOf = new Map<Post, Post['rows'][number]>()
    for (const post of db.posts) {
      const row = fittingRows(db, post, query, now).find(({ id }) => !hasMark(db, member, 'unsuitable', 2, id))
      if (row) rowOf.set(post, row)
    }
    const posts = [...rowOf.keys()].sort(comparePosts(Number(query.order), from, now))
    const page = pageOf(posts, query)
    return { ...page, data: page.data.map((post) => jobRow(db, post, rowOf.get(post)!, member, from)) }
  },
  { guest: true },
)

/** A post by its id or by that of one of its work types. Its owner alone sees it before it passes review. */
function openPost(db: Db, member: Member | null, id: unknown, typeId: unknown) {
  const post = db.posts.find((each) => each.id === Number(id)) ?? findRow(db, Number(typeId))?.post
  const isShown = post && ([1, 2].includes(post.status) || post.member_id === member?.member_id)
  if (!isShown) fail(100, '职位不存在或已删除')
  const row = post.rows.find((each) => each.id === Number(typeId)) ?? post.rows[0]
  return { post, row, list: [row, ...post.rows.filter((each) => each !== row)] }
}

const details = (db: Db, post: Post, from: ReturnType<typeof pointOf>) => ({
  ...postFields(db, post, from),
  member_id: post.member_id,
  status: post.status,
  top_order_id: urgentUntil(post) && post.id,
  name: post.name,
  text: post.text.replace(/\n/g, '↵'),
  lng: String(post.lng),
  lat: String(post.lat),
  user_adress: post.user_adress,
})

function recordView(db: Db, member: Member | null, type: 1 | 2, target: number) {
  if (!member) return
  db.marks = db.marks.filter((mark) => !isMark(mark, member, 'view', type, target))
  db.marks.push({ member_id: member.member_id, kind: 'view', type, target, notes: '', time: unixNow() })
}

handle(
  work.jobInfo,
  ({ query, member, db }) => {
    const { post, row, list } = openPost(db, member, query.id, query.type_id)
    recordView(db, member, 2, row.id)
    const ownResume = member && resumeOf(db, member)
    if (ownResume) ownResume.log_worker++
    const poster = memberById(db, post.member_id)
    return {
      info: {
        ...details(db, post, pointOf(query)),
        favorite: hasMark(db, member, 'favorite', 2, row.id),
        unsuitable: hasMark(db, member, 'unsuitable', 2, row.id),
      },
      list,
      company: db.recruitCompanies.find(({ id }) => id === post.company_id) ?? [],
      type_name_list: list.map(({ type_name }) => type_name).join(','),
      expire_time: urgentUntil(post),
      member_avatar: poster.member_avatar,
      member_sex: poster.member_sex,
      userID: userIdOf(poster),
      sig: '',
    }
  },
  { guest: true },
)

handle(work.get_member_job_info, ({ query, member, db }) => {
  const { post, row, list } = openPost(db, member, query.pid, query.type_id)
  const poster = memberById(db, post.member_id)
  return {
    position: details(db, post, pointOf(query)),
    position_type: list.map((each) => ({ ...each, position_id: post.id })),
    type_name_list: list.map(({ type_name }) => type_name).join(','),
    favorite: hasMark(db, member, 'favorite', 2, row.id),
    member_avatar: poster.member_avatar,
    member_sex: poster.member_sex,
    top_order_expire_time: post.member_id === member.member_id ? urgentUntil(post) : 0,
  }
})

handle(
  work.jobListCompany,
  ({ query, db }) =>
    db.posts
      .filter((post) => post.status === 1 && post.company_id === Number(query.company_id))
      .map((post) => ({
        id: post.id,
        type_id: post.rows[0].id,
        type_name: post.rows[0].type_name,
        city_value: post.city_value,
        area_name: post.city_text,
        create_time: post.create_time,
      })),
  { guest: true },
)

/** Somebody who was called by this member in the last `days`. */
function wasCalled(db: Db, member: Member | null, calledId: number, days: number) {
  const since = unixNow() - days * day
  return db.calls.some((call) => call.caller_member_id === member?.member_id && call.called_member_id === calledId && call.time > since)
}

interface WorkerSearch extends WorkerFilter {
  no_call_day?: number | string
  exp_jmr_id?: number | string
}

function listWorkers(db: Db, member: Member | null, filter: WorkerSearch) {
  const now = unixNow()
  const pinned = (until: number) => Number(until > now)
  return db.resumes
    .filter(
      (resume) =>
        resume.member_resume_id !== Number(filter.exp_jmr_id) &&
        fitsWorker(db, resume, filter) &&
        !hasMark(db, member, 'unsuitable', 1, resume.member_resume_id) &&
        !(Number(filter.no_call_day) && wasCalled(db, member, resume.member_id, Number(filter.no_call_day))),
    )
    .sort((one, other) => pinned(other.pinned_until) - pinned(one.pinned_until) || other.active_time - one.active_time)
}

for (const endpoint of [work.job_resume_list, work.worker]) {
  handle(
    endpoint,
    ({ query, member, db }) => {
      const page = pageOf(listWorkers(db, member, query), query)
      return { ...page, data: page.data.map((resume) => workerRow(db, { ...resume, work_city: askedFirst(resume, query) }, member)) }
    },
    { guest: true },
  )
}

handle(work.near_worker, ({ query, member, db }) => {
  const own = resumeOf(db, member)?.member_resume_id
  const lastPost = db.posts.filter(({ member_id }) => member_id === member.member_id).at(-1)
  const city = lastPost ? areaLine(lastPost.area_id).city : cityNamed(member.city)
  const area_ids = query.area_ids || city?.area_id
  const workers = listWorkers(db, member, { area_ids, exp_jmr_id: query.jmr_id || own })
  return {
    data: workers.slice(0, 5).map((resume) => {
      const work_city = askedFirst(resume, { area_ids })
      return { ...workerRow(db, { ...resume, work_city }, member), type: wantedTypes(resume) }
    }),
  }
})

handle(
  work.resume_info,
  ({ query, member, db }) => {
    const resume = query.see_member_id
      ? db.resumes.find(({ member_id }) => userIdOf(memberById(db, member_id)) === query.see_member_id)
      : findResume(db, query.member_resume_id)
    if (!resume) fail(100, '简历不存在或已删除')

    recordView(db, member, 1, resume.member_resume_id)
    if (member?.member_id !== resume.member_id) resume.log_boss++
    const owner = memberById(db, resume.member_id)
    const name = realNameOf(owner)
    const im_account = userIdOf(owner)
    const isPinned = resume.pinned_until > unixNow() ? 1 : 0
    return {
      resume: {
        ...profileOf(owner),
        ...(name && { name }),
        member_resume_id: resume.member_resume_id,
        member_id: resume.member_id,
        member_mobile: resume.member_mobile,
        is_self: resume.is_self,
        active_time: resume.active_time,
        duty_time: resume.duty_time,
        area: resume.work_city.map(({ area_name }) => area_name).join('，'),
        member_introduce: resume.member_introduce,
        member_certificate: resume.member_certificate,
        im_account,
      },
      userID: im_account,
      sig: '',
      favorite: hasMark(db, member, 'favorite', 1, resume.member_resume_id),
      unsuitable: hasMark(db, member, 'unsuitable', 1, resume.member_resume_id),
      type: wantedTypes(resume),
      project: resume.projects.map((project) => ({ ...project, member_resume_id: resume.member_resume_id })),
      log_worker: resume.log_worker,
      log_boss: resume.log_boss,
      is_top: isPinned,
    }
  },
  { guest: true },
)
