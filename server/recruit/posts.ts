import { endpoints } from '../../src/api/endpoints/all'
import type { PostForm, PostWorkTypeForm } from '../../src/api/types/jobs'
import { clockText, day, dayOf, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { idList } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { ownRow, type Some, update } from '../core/rows'
import type { Member } from '../members/memberData'
import { memberById, profileOf, verifiedFlag } from '../members/profiles'
import { areaById, areaLine } from '../places/areas'
import { type Post, type PostRow, validity } from './postData'
import { datedWorkerRow, resumeOf, urgentUntil } from './rows'
import { findWorkType, placeInPicker, suggestedTypes, workTypeNamed } from './workTypes'

const { index, work } = endpoints

handle(work.getFailure, () => validity)

handle(work.recommend, () =>
  Object.entries(suggestedTypes).flatMap(([top, names]) => names.map((job_name) => ({ id: workTypeNamed(job_name).id, job_name, top }))),
)

export const ownPost = (db: Db, member: Member, id: unknown): Post => ownRow(db.posts, member, id, '职位不存在')

function readRows(db: Db, work: string, old: PostRow[] = []) {
  const rows: PostWorkTypeForm[] = JSON.parse(work || '[]')
  if (!rows.length || rows.length > 5) fail(100, '请添加1至5个职位')
  return rows.map(({ type_id, ...row }): PostRow => {
    const type = findWorkType(Number(row.work_id)) ?? fail(100, '工种不存在')
    return {
      ...row,
      ...placeInPicker(type),
      id: old.find(({ id }) => id === Number(type_id))?.id ?? ++db.lastPostRowId,
      work_id: type.id,
    }
  }) as Some<PostRow>
}

/** A post in a district that the tree lacks belongs to its city. */
const areaOf = ({ area_id, city_value }: PostForm) =>
  areaById.get(Number(area_id)) ??
  [...areaById.values()].find(({ area_deep, area_name }) => area_deep === 2 && area_name === city_value) ??
  fail(100, '请选择工作地址')

function readForm(db: Db, member: Member, form: PostForm) {
  if (!form.mobile) fail(100, '请输入您的联系方式')
  const company = db.recruitCompanies.find(({ id }) => id === Number(form.company_id))
  if (company && (company.member_id !== member.member_id || company.status !== 50)) fail(100, '企业未通过认证')
  const option = validity.find(({ name }) => name === form.failure_name) ?? validity[2]!
  const now = unixNow()
  return {
    text: form.text,
    hidden_title: form.hidden_title,
    position_name: form.position_name,
    name: form.name,
    mobile: form.mobile,
    address: form.address,
    city_value: form.city_value,
    city_text: form.city_text,
    lng: form.lng,
    lat: form.lat,
    user_adress: form.user_adress,
    area_id: areaOf(form).area_id,
    position_type: Number(form.position_type) === 2 ? (2 as const) : (1 as const),
    company_id: company?.id ?? ('' as const),
    inviter_id: String(form.inviter_id ?? ''),
    failure_name: option.name,
    failure_start_time: now,
    failure_time: now + option.time * day,
  }
}

/** As many posts as a member may have open. */
const mayPublish = (db: Db, member: Member) => ownPosts(db, member, []).filter(({ status }) => status === 1).length < 20

handle(index.is_create_position, ({ member, db }) => ({ is_create: mayPublish(db, member) }))

handle(work.job_add, ({ query, member, db }) => {
  if (!mayPublish(db, member)) fail(100, '您的在招职位已达上限，请先关闭不再招聘的职位')
  const post: Post = {
    ...readForm(db, member, query),
    id: ++db.lastPostId,
    member_id: member.member_id,
    status: 1,
    rows: readRows(db, query.work),
    is_self: query.is_self ?? 0,
    create_time: unixNow(),
    pinned_until: 0,
    urgent_until: 0,
    failureTxt: '',
    reason: '',
    is_precise: 0,
    is_open_board: 0,
    rank: 0,
  }
  db.posts.push(post)
  return post.id
})

handle(work.job_update, ({ query, member, db }) => {
  const post = ownPost(db, member, query.id)
  update(post, { ...readForm(db, member, query), rows: readRows(db, query.work, post.rows) })
  if (post.status === 0) update(post, { status: 1, failureTxt: '' })
})

const ownPosts = (db: Db, member: Member, kinds: number[]) =>
  db.posts.filter((post) => post.member_id === member.member_id && (!kinds.length || kinds.includes(post.position_type)))

const visits = (db: Db, post: Post) =>
  db.marks.filter(
    ({ kind, type, target, member_id }) =>
      kind === 'view' && type === 2 && member_id !== post.member_id && post.rows.some(({ id }) => id === target),
  )

const callsAbout = (db: Db, post: Post) =>
  db.calls.filter(({ type_id, called_member_id }) => called_member_id === post.member_id && post.rows.some(({ id }) => id === type_id))

/** What workers want to know and the post leaves open. */
const missingInfo = (post: Post) =>
  [!/住/.test(post.text) && '食宿情况', !/[早晚班]|小时/.test(post.text) && '工作时间'].filter(Boolean).join('、')

/** Posts that failed review are listed among the closed ones. */
const listedUnder = ({ status }: Post) => status || 2

handle(work.getJobListing, ({ query, member, db }) => {
  const posts = ownPosts(db, member, idList(query.position_type))
    .filter((post) => listedUnder(post) === Number(query.status))
    .sort((one, other) => one.rank - other.rank || other.create_time - one.create_time)
  const page = pageOf(posts, query)
  return {
    ...page,
    data: page.data.map(({ rows, ...post }) => ({
      ...post,
      jpt: rows,
      view_count: visits(db, { ...post, rows }).length,
      call_count: callsAbout(db, { ...post, rows }).length,
      expire_time: urgentUntil({ ...post, rows }),
      p_info: missingInfo({ ...post, rows }),
    })),
  }
})

handle(work.getJobListingCount, ({ query, member, db }) => {
  const posts = ownPosts(db, member, idList(query.position_type))
  return ([1, 2, 3] as const).map((status) => ({
    status,
    count: posts.filter((post) => listedUnder(post) === status).length,
  }))
})

handle(work.getJobInfo, ({ query, member, db }) => {
  const { rows, ...post } = ownPost(db, member, query.pid)
  const { province, city, district } = areaLine(post.area_id)
  return {
    position: {
      ...post,
      work: JSON.stringify(rows),
      economize_area_id: province.area_id,
      urban_area_id: city!.area_id,
      area_id: district?.area_id ?? '',
      area_info: { ...(district ?? city!), children: [] },
    },
    position_type: rows,
    top_order_expire_time: urgentUntil({ ...post, rows }),
    top_order_top_count: Math.max(Math.ceil((post.pinned_until - unixNow()) / day), 0),
  }
})

handle(work.closePosition, ({ query, member, db }) => {
  const post = ownPost(db, member, query.pid)
  if (post.status !== 1) fail(100, '该职位已关闭')
  update(post, { status: 2, reason: '招聘者关闭' })
})

handle(work.rePublish, ({ query, member, db }) => {
  const post = ownPost(db, member, query.id)
  if (post.status === 0) fail(100, '职位未通过审核，请先修改')
  if (post.status !== 2) fail(100, '该职位无需重新发布')
  const { time } = validity.find(({ name }) => name === post.failure_name)!
  const now = unixNow()
  update(post, {
    status: 1,
    reason: '',
    failureTxt: '',
    create_time: now,
    failure_start_time: now,
    failure_time: now + time * day,
  })
})

/** "7|100,3|101": each post with its new rank. */
handle(index.update_position_sort, ({ query, member, db }) => {
  for (const pair of query.sort_str.split(',')) {
    const [id, rank = 0] = pair.split('|').map(Number)
    ownPost(db, member, id).rank = rank
  }
})

handle(work.worker_list, ({ query, member, db }) => {
  const views = visits(db, ownPost(db, member, query.pid)).sort((one, other) => other.time - one.time)
  const rows = views.flatMap((view) => {
    const resume = resumeOf(db, memberById(db, view.member_id))
    return resume ? datedWorkerRow(db, resume, member, view.time) : []
  })
  return pageOf(rows, query)
})

handle(work.contact_list, ({ query, member, db }) => {
  const post = ownPost(db, member, query.pid)
  const rows = callsAbout(db, post)
    .sort((one, other) => other.time - one.time)
    .map((call) => {
      const caller = memberById(db, call.caller_member_id)
      const resume = resumeOf(db, caller)
      return {
        ...profileOf(caller),
        personal_id: verifiedFlag(caller),
        id: post.id,
        active_time: resume?.active_time ?? call.time,
        type: resume?.types.map(({ job_name }) => ({ job_name })) ?? [],
        caller_tel: caller.member_mobile,
        startCallTime: clockText(call.time).slice(11, 16),
        duration: call.duration,
        create_at: dayOf(call.time),
        endTime: dayOf(call.time + call.duration),
      }
    })
  return pageOf(rows, query)
})

handle(work.get_ip, () => '119.163.42.18')

handle(work.ip_location, () => '山东省济南市历下区')
