import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { together } from '@/api/failure'
import type { OrderArea } from '@/api/types/area'
import type { PostWorkType } from '@/api/types/jobs'
import type { MemberResume } from '@/api/types/resume'
import type { Id } from '@/api/types/values'

/** What can be shown before others for a time: 1 a resume, 2 a job post, 3 a subcontract post. */
export interface Promoted {
  occupationType: 1 | 2 | 3
  id: Id
}

/** What the sale of a promotion needs to know of the item. */
export interface PromotedItem {
  /** The item in its owner's words. */
  text: string
  /** Where it was promoted last, else where it belongs. */
  areas: OrderArea[]
  /** End of the present pin; 0 or empty without one. */
  pinnedUntil: number | string
  pinnedDays: number
  /** A resume's place in the lists; 0 when it has none, or none to show. */
  rank: number
  city_value: string
  city_text: string
  types: Pick<PostWorkType, 'id' | 'type_name' | 'people_num'>[]
}

type LookedFor = Partial<Pick<MemberResume, 'last_order_area_list' | 'work_city'>>

export const areasToPromote = ({ last_order_area_list, work_city }: LookedFor): OrderArea[] => [
  ...(last_order_area_list?.length ? last_order_area_list : (work_city ?? [])),
]

async function readResume(member_resume_id: Id): Promise<PromotedItem | undefined> {
  const resume = readRecord(await api.work.member_resume_info.get({ member_resume_id }))
  if (!resume) return
  const cities = (resume.work_city ?? []).map(({ area_name }) => area_name).join('')
  const jobs = (resume.job_temp_list ?? []).map(({ job_name }) => job_name).join('、')
  const isRanked = !resume.member_resume_status
  return {
    text: [cities, jobs].filter(Boolean).join(' '),
    areas: areasToPromote(resume),
    pinnedUntil: resume.top_order_expire_time,
    pinnedDays: isRanked ? resume.member_resume_top_count || 0 : 0,
    rank: isRanked ? resume.member_resume_rank || 0 : 0,
    city_value: '',
    city_text: '',
    types: [],
  }
}

async function readPost(pid: Id): Promise<PromotedItem | undefined> {
  const [answer, last] = await together([api.work.getJobInfo({ pid }), api.work.getLastOrderInfo({ pid })])
  const post = readRecord(answer)
  if (!post?.position) return
  const { position, position_type, top_order_expire_time, top_order_top_count } = post
  const { rows } = readPage(last)
  return {
    text: position.text,
    areas: rows.length ? rows : [position.area_info].filter(Boolean),
    pinnedUntil: top_order_expire_time,
    pinnedDays: top_order_top_count || 0,
    rank: 0,
    city_value: position.city_value,
    city_text: position.city_text,
    types: position_type ?? [],
  }
}

export const readPromoted = ({ occupationType, id }: Promoted) => (occupationType === 1 ? readResume(id) : readPost(id))
