import type { JobRow } from '@/api/types/jobs'
import { track } from '@/api/track'

/** Tells which posts a page of a list has brought. */
export function trackJobsShown(event_name: string, page_id: string, jobs: JobRow[]) {
  track({
    event_name,
    page_id,
    job_type_id: jobs.map((job) => job.id),
    job_type_name: jobs.map((job) => job.type_name),
    clean_data: [{ type: '解包排名', fields: ['job_type_id => job_position_type_id', 'job_type_name => job_type_name'] }],
  })
}

/** Tells how many workers a list shows by now. */
export function trackWorkersShown(event_name: string, page_id: string, view_user_num: number) {
  if (view_user_num) track({ event_name, page_id, visit_time: Date.now(), view_user_num })
}
