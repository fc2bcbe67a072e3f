import { computed, ref, shallowReactive, shallowRef } from 'vue'
import { api } from '@/api'
import type { JobRow } from '@/api/types/jobs'
import type { WorkerRow } from '@/api/types/workers'
import { trackJobsShown } from '@/components/recruit/impressions'
import { roles } from '@/components/recruit/roles'
import { usePagedList } from '@/composables/usePagedList'
import { track } from '@/composables/usePageView'
import type { RoleNumber } from '@/store'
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
  /** The last request, with which a result's page finds its neighbours. */
  const filterParams = shallowRef<object>({})

  const jobs = usePagedList<JobRow>(async (page, size) => {
    const query = jobQuery(search, page, size)
    filterParams.value = query
    const { area_id, work_id, lat, lng } = query
    track({ event_name: 'earch_submit', page_id, area_id, job_position_type_id: work_id, lat, lng })
    const { result } = await api.work.jobList.get(query)
    trackJobsShown(traits.value.events.impression, page_id, result.data)
    return { rows: result.data, total: result.total }
  })

  const workers = usePagedList<WorkerRow>(async (page, size) => {
    const query = workerQuery(search, page, size)
    filterParams.value = query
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
    const { result } = await api.work.job_resume_list(query)
    const view_user_num = result.data.length + (page > 1 ? workers.rows.value.length : 0)
    if (view_user_num) track({ event_name: 'worker_list', page_id, visit_time: Date.now(), view_user_num })
    return { rows: result.data, total: result.total }
  })

  /** The list shows its own failure. */
  const reload = () => (traits.value.lists === 'jobs' ? jobs : workers).reload().catch(() => {})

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

  return { role, traits, search, filterParams, jobs, workers, start, change }
}
