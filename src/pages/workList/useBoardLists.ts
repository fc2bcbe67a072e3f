import { shallowReactive, type Ref } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { track } from '@/api/track'
import type { JobListQuery, JobRow } from '@/api/types/jobs'
import type { WorkerListQuery, WorkerRow } from '@/api/types/workers'
import { trackJobsShown, trackWorkersShown } from '@/components/recruit/impressions'
import { roles } from '@/components/recruit/roles'
import { withoutDistances } from '@/components/recruit/rows'
import { usePagedList } from '@/composables/lists/usePagedList'
import type { RoleNumber } from '@/store/status'
import { jobListQuery, PAGE_SIZE, resumeListQuery, type BoardFilter } from './boardQuery'
import { askForPage } from './firstPage'

/** The board's name in events. */
export const boardId = (role: RoleNumber) => `pages/workList/index?occupationType=${role}`

/** Posts and workers under the board's filter, with the events that tell what was asked for and shown. */
export function useBoardLists(filter: BoardFilter, role: Ref<RoleNumber>) {
  /** The lists' queries: with them a card's page can step to its neighbours. */
  const asked = shallowReactive<{ jobs?: JobListQuery; workers?: WorkerListQuery }>({})

  const jobs = usePagedList<JobRow>(
    async (page, size) => {
      // Subcontracts have no tabs of work types.
      const query = jobListQuery(role.value === 3 ? { ...filter, work_id: '' } : filter, page, size)
      const isMeasured = Boolean(filter.lat)
      asked.jobs = query
      const { lat, lng, area_id, work_id_arr_str } = query
      const page_id = boardId(role.value)
      const { events } = roles[role.value]
      track({ event_name: events.search, page_id, area_id, job_position_type_id: work_id_arr_str, lat, lng })
      const answer = readPage(await askForPage(api.work.jobList.get, query))
      trackJobsShown(events.impression, page_id, answer.rows)
      return isMeasured ? answer : { ...answer, rows: withoutDistances(answer.rows) }
    },
    { key: (job) => job.type_id, pageSize: PAGE_SIZE },
  )

  const workers = usePagedList<WorkerRow>(
    async (page, size) => {
      const query = resumeListQuery(filter, page, size)
      asked.workers = query
      const { area_ids, job_type_id, name, page: _page, page_size: _size, ...rest } = query
      const page_id = boardId(role.value)
      const { events } = roles[role.value]
      track({
        event_name: events.search,
        page_id,
        work_name: name,
        area_id: area_ids,
        job_position_type_id: job_type_id,
        ...rest,
      })
      const answer = readPage(await askForPage(api.work.job_resume_list, query))
      trackWorkersShown(events.impression, page_id, answer.rows.length + (page > 1 ? workers.rows.length : 0))
      return answer
    },
    { key: (worker) => worker.member_resume_id, pageSize: PAGE_SIZE },
  )

  return { jobs, workers, asked }
}
