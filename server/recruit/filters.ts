import type { Db } from '../core/db'
import { type Field, idList } from '../core/fields'
import { memberById, profileOf, realNameOf } from '../members/profiles'
import { areaChain, type Point } from '../places/areas'
import { distanceBetween } from '../places/distance'
import { monthlyPay, type Pay } from './codes'
import { isUrgent, type Post, type PostRow, rowNames } from './postData'
import type { Resume } from './resumeData'

export const distanceTo = (post: Post, from: Point | null) =>
  from && Number(post.lng) ? distanceBetween(from, [Number(post.lng), Number(post.lat)]) : 0

const holdsWords = (text: string, keyword: Field) =>
  String(keyword ?? '')
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.toLowerCase().includes(word))

function paysBetween(pay: Pay, low: Field, high: Field) {
  if (!Number(low) && !Number(high)) return true
  const monthly = monthlyPay(pay)
  return !!monthly && monthly[1] >= Number(low) && monthly[0] <= (Number(high) || Infinity)
}

export interface PostFilter {
  area_id?: Field
  work_id?: Field
  work_id_arr_str?: Field
  position_type?: Field
  is_hiring?: Field
  position_name?: Field
  start_salary?: Field
  end_salary?: Field
  method?: Field
}

/** The work types of a post that a search asks for; none when the post does not fit. */
export function fittingRows(db: Db, post: Post, filter: PostFilter, now: number): PostRow[] {
  const area = Number(filter.area_id)
  const kinds = idList(filter.position_type)
  const searched = `${post.city_value}${post.city_text}招${rowNames(post)}${post.position_name}`
  const fits =
    post.status === 1 &&
    post.failure_time > now &&
    (!area || areaChain(post.area_id).includes(area)) &&
    (!kinds.length || kinds.includes(post.position_type)) &&
    (Number(filter.is_hiring) !== 1 || isUrgent(post, now)) &&
    holdsWords(searched, filter.position_name)
  if (!fits) return []

  const types = [...idList(filter.work_id_arr_str), ...idList(filter.work_id)]
  return post.rows.filter(
    (row) =>
      (!types.length || types.includes(row.work_id)) &&
      (!filter.method || row.method === Number(filter.method)) &&
      paysBetween(row, filter.start_salary, filter.end_salary),
  )
}

/** 1 pinned and fresh posts first, 2 the newest, 3 the nearest. */
export function comparePosts(order: number, from: Point | null, now: number) {
  const newest = (one: Post, other: Post) => other.create_time - one.create_time
  if (order === 3 && from) return (one: Post, other: Post) => distanceTo(one, from) - distanceTo(other, from)
  if (order === 2) return newest
  const pinned = (post: Post) => Number(post.pinned_until > now)
  return (one: Post, other: Post) => pinned(other) - pinned(one) || newest(one, other)
}

export interface WorkerFilter {
  area_ids?: Field
  job_type_id?: Field
  name?: Field
  keyword?: Field
  is_real_name?: Field
  member_sex?: Field
  member_age?: Field
  duty_time?: Field
  min_active_time?: Field
  min_salary?: Field
  max_salary?: Field
}

/** A worker who wants a whole city is found in its districts, and one who wants a district in its city. */
function meets(wanted: number, areas: number[]) {
  const chain = areaChain(wanted)
  return areas.some((area) => chain.includes(area) || areaChain(area).includes(wanted))
}

const areasOf = ({ area_ids }: WorkerFilter) => idList(area_ids).filter(Boolean)

/** The wanted areas, those that were asked for first. */
export function askedFirst(resume: Resume, filter: WorkerFilter) {
  const asked = resume.work_city.filter(({ area_id }) => meets(area_id, areasOf(filter)))
  return [...new Set([...asked, ...resume.work_city])]
}

export function fitsWorker(db: Db, resume: Resume, filter: WorkerFilter) {
  const member = memberById(db, resume.member_id)
  const { member_name, member_sex, member_age } = profileOf(member)
  const areas = areasOf(filter)
  const types = idList(filter.job_type_id)
  const duties = idList(filter.duty_time)
  const [youngest = 0, oldest = 99] = idList(filter.member_age)
  const realName = Number(filter.is_real_name)
  const searched = `${resume.types.map(({ job_name }) => job_name)} ${resume.member_introduce} ${member_name}`
  return (
    resume.member_resume_status === 1 &&
    resume.types.length > 0 &&
    (!areas.length || resume.work_city.some(({ area_id }) => meets(area_id, areas))) &&
    (!types.length || resume.types.some(({ id }) => types.includes(id))) &&
    holdsWords(searched, filter.keyword || filter.name) &&
    (!realName || (realName === 1) === !!realNameOf(member)) &&
    (!Number(filter.member_sex) || member_sex === Number(filter.member_sex)) &&
    (member_age ? member_age >= youngest && member_age <= oldest : youngest <= 16 && oldest === 99) &&
    (!duties.length || duties.includes(resume.duty_time)) &&
    resume.active_time >= Number(filter.min_active_time ?? 0) &&
    resume.types.some((type) => paysBetween(type, filter.min_salary, filter.max_salary))
  )
}
