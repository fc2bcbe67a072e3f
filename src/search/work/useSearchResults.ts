import { computed, ref, shallowReactive } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import type { JobListQuery, JobRow } from '@/api/types/jobs'
import type { WorkerListQuery, WorkerRow } from '@/api/types/workers'
import { trackJobsShown } from '@/components/recruit/impressions'
import { roles } from '@/components/recruit/roles'
import { usePagedList } from '@/composables/usePagedList'
import { track } from '@/api/track'
import type { RoleNumber } from '@/store/indexStore'
import { BEIJING } from '@/utils/areas'
import { emptySearch, jobQuery, workerQuery, type Search } from './searchQuery'
import { useSearchArea } from './useSearchArea'

const page_id = 'search/work/index'

/** A search and its results: posts, or workers for those who hire. */
export function useSearchResults() {
  const area = useSearchArea()
  const role = ref<RoleNumber>(1)
  const traits = computed(() => roles[role.value])
  const search = shallowReactive(emptySearch())
  /** The last requests: with them a result's page finds its neighbours. */
  const asked = shallowReactive<{ jobs?: JobListQuery; workers?: WorkerListQuery }>({})

  const jobs = usePagedList<JobRow>(async (page, size) => {
    const query = jobQuery(search, page, size)
    asked.jobs = query
    const { area_id, work_id, lat, lng } = query
    track({ event_name: 'earch_submit', page_id, area_id, job_position_type_id: work_id, lat, lng })
    const answer = readPage(await api.work.jobList.get(query))
    trackJobsShown(traits.value.events.impression, page_id, answer.rows)
    return answer
  })

  const workers = usePagedList<WorkerRow>(async (page, size) => {
    const query = workerQuery(search, page, size)
    asked.workers = query
    const { keyword, member_age, member_sex, area_ids, job_type_id } = query
    track({
      event_name: 'search_submit_worker',
      page_id,
      work_name: keyword,
      member_age,
      member_sex,
      area_id: area_ids,
      job_position_type_id: job_type_id,
    })
    const answer = readPage(await api.work.job_resume_list(query))
    const view_user_num = answer.rows.length + (page > 1 ? workers.rows.length : 0)
    if (view_user_num) track({ event_name: 'worker_list', page_id, visit_time: Date.now(), view_user_num })
    return answer
  })

  const reload = () => (traits.value.lists === 'jobs' ? jobs : workers).reload()

  /** Searches anew with a changed part. */
  function change(part: Partial<Search>) {
    Object.assign(search, part)
    reload()
  }

  async function start(as: RoleNumber, keyword: string) {
    role.value = as
    search.keyword = keyword
    // Subcontracts are searched for everywhere.
    if (as === 3) return change({ area: null })
    const remembered = area.remembered(as)
    change(remembered ? { area: remembered } : (area.located() ?? { area: BEIJING }))
    if (search.area !== BEIJING) return
    const here = await area.locate()
    if (here && search.area === BEIJING) change(here)
  }

  return { role, traits, search, asked, jobs, workers, start, change }
}
