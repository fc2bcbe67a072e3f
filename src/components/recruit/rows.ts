import type { JobRow } from '@/api/types/jobs'
import type { WorkerRow } from '@/api/types/workers'
import { maskName } from '@/utils/masks'
import { NEGOTIABLE } from '@/utils/recruitDict'
import { DAY } from '@/utils/time'

export const splitComma = (text: string | undefined | null) => (text ? text.split(',').filter(Boolean) : [])

/** "济南市历下区招钢筋工", or the title that the post carries itself. */
export function jobTitle(job: Pick<JobRow, 'is_self' | 'position_name' | 'city_value' | 'city_text' | 'type_name' | 'position_type'>) {
  if (job.is_self === 6) return job.position_name
  const kind = job.position_type === 2 ? '分包' : ''
  return `${job.city_value ?? ''}${job.city_text ?? ''}招${job.type_name ?? ''}${kind}`
}

/** For posts that were asked for without the user's place: their distances count from somewhere else. */
export const withoutDistances = (jobs: JobRow[]) => jobs.map((job) => ({ ...job, distance: 0 }))

/** Days that a post is still urgent. */
export const urgentDays = (end: number) => Math.ceil(Math.max(end - Date.now() / 1000, 0) / DAY)
/** Whether the end of a post is near enough to be told. */
export const isEnding = (end = 0) => end > 0 && urgentDays(end) < 30

export const isAhead = (time = 0) => time * 1000 > Date.now()

export function workerName({ real_name, member_name, member_sex }: Partial<WorkerRow>) {
  if (real_name) return maskName(real_name)
  return member_name || (member_sex === 2 ? '女生' : '先生')
}

/** "历下区 · 钢筋工/木工", and the pay: "面议 · 300元/天" */
export function workerWish({ area_arr, job_type_arr, method, job_type_price }: Partial<WorkerRow>) {
  const types = (job_type_arr ?? []).map((type) => type.job_name).join('/')
  const pay = [method === NEGOTIABLE && '面议', job_type_price !== '0元' && job_type_price]
  return { work: [area_arr?.[0], types].filter(Boolean).join(' · '), pay: pay.filter(Boolean).join(' · ') }
}
