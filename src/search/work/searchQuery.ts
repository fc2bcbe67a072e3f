import type { JobFilter, JobListQuery } from '@/api/types/jobs'
import type { Point } from '@/api/types/values'
import type { WorkerFilter, WorkerListQuery } from '@/api/types/workers'
import type { ChosenArea } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'
import { anyJob } from '../jobFilter'

/** What the results answer. */
export interface Search {
  keyword: string
  /** Null: everywhere, or nowhere yet. */
  area: ChosenArea | null
  /** Work type of the lit keyword chip. */
  chip: number | null
  types: WorkType[]
  /** What the filter pages handed back, null before their first answer. */
  jobFilter: JobFilter | null
  workerFilter: WorkerFilter | null
}

export const emptySearch = (): Search => ({
  keyword: '',
  area: null,
  chip: null,
  types: [],
  jobFilter: null,
  workerFilter: null,
})

const unfilteredWorkers: WorkerFilter = {
  member_age: '0,99',
  member_sex: 0,
  duty_time: '',
  min_active_time: '',
  min_salary: '',
  max_salary: '',
  no_call_day: 0,
}

/** The request for a page of posts, with their distances from a point. */
export const jobQuery = (search: Search, page: number, page_size: number, point?: Point): JobListQuery => ({
  page,
  page_size,
  lat: String(point?.lat ?? ''),
  lng: String(point?.lng ?? ''),
  work_id: [...new Set([search.chip, ...search.types.map((type) => type.id)])].filter(Boolean).join(','),
  area_id: search.area?.area_id ?? 0,
  position_name: search.keyword,
  order: 1,
  position_type: '1,2',
  is_hiring: 0,
  ...(search.jobFilter ?? anyJob),
})

/** The request for a page of workers. */
export const workerQuery = (search: Search, page: number, page_size: number): WorkerListQuery => ({
  page,
  page_size,
  job_type_id: '',
  area_ids: search.area?.area_id ?? 0,
  keyword: search.keyword,
  ...(search.workerFilter ?? unfilteredWorkers),
})

/** Whether a filter page's answer leaves anything out. */
export const isNarrowed = <Filter extends object>(filter: Filter | null, any: Filter) =>
  filter !== null && (Object.keys(any) as (keyof Filter)[]).some((key) => filter[key] !== any[key])
