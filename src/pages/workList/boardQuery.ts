import type { JobListQuery } from '@/api/types/jobs'
import type { WorkerListQuery } from '@/api/types/workers'
import { BEIJING } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'

/** What the list is narrowed by; it survives a switch of role. */
export interface BoardFilter {
  area_id: number
  lat: string
  lng: string
  /** 1 综合, 2 最新, 3 附近. */
  order: JobListQuery['order']
  /** Work types of the lit job tab or zone chip, and of the lit own post. */
  work_id: string
  job_type_id: string
  /** Work types of the 职位 filter. */
  types: WorkType[]
  /** The lit zone chip: its id, null for none. */
  zone: string | number | null
  is_real_name: NonNullable<WorkerListQuery['is_real_name']>
  member_sex: number
  member_age: string
}

/** What the worker filter decides. */
export type WorkerChoice = Pick<BoardFilter, 'is_real_name' | 'member_sex' | 'member_age'>

export const URGENT_ZONE = ''
export const SUBCONTRACT_ZONE = '分包专区'
/** The order that needs the member's place. */
export const NEAREST = 3
export const ANY_AGE = '0,99'

export const emptyFilter = (): BoardFilter => ({
  area_id: BEIJING.area_id,
  lat: '',
  lng: '',
  order: 1,
  work_id: '',
  job_type_id: '',
  types: [],
  zone: null,
  is_real_name: 0,
  member_sex: 0,
  member_age: ANY_AGE,
})

const pointOf = ({ lat, lng }: BoardFilter) => ({ lat: lat || BEIJING.lat, lng: lng || BEIJING.lng })

export const PAGE_SIZE = 10

/** The request for a page of posts. */
export const jobListQuery = (filter: BoardFilter, page: number, page_size: number): JobListQuery => ({
  page,
  page_size,
  ...pointOf(filter),
  work_id_arr_str: [filter.work_id, ...filter.types.map((type) => type.id)].filter(Boolean).join(','),
  area_id: filter.area_id,
  position_name: '',
  order: filter.order,
  position_type: filter.zone === SUBCONTRACT_ZONE ? 2 : 1,
  is_hiring: filter.zone === URGENT_ZONE ? 1 : 0,
})

/** The request for a page of workers. */
export const resumeListQuery = (filter: BoardFilter, page: number, page_size: number): WorkerListQuery => ({
  page,
  page_size,
  ...pointOf(filter),
  job_type_id: filter.job_type_id,
  area_ids: filter.area_id,
  name: '',
  is_real_name: filter.is_real_name,
  member_sex: filter.member_sex,
  member_age: filter.member_age,
})

/** How many of the worker filter's choices differ from 不限. */
export const workerFilterCount = ({ is_real_name, member_sex, member_age }: WorkerChoice) =>
  [is_real_name, member_sex, member_age !== ANY_AGE].filter(Boolean).length
