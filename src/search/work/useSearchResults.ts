import { computed, ref, shallowReactive } from 'vue'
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
import { BEIJING } from '@/utils/areas'
import { pause } from '@/utils/time'
import { emptySearch, jobQuery, workerQuery, type Search } from './searchQuery'
import { useSearchArea } from './useSearchArea'

const page_id = 'search/work/index'
const LONGEST_WAIT_MS = 3000

/** A search and its results: posts, or workers for those who hire. */
export function useSearchResults() {
  const area = useSearchArea()
  const role = ref<RoleNumber>(1)
  const traits = computed(() => roles[role.value])
  const search = shallowReactive(emptySearch())
  /** The last requests: with them a result's page finds its neighbours. */
  const asked = shallowReactive<{ jobs?: JobListQuery; workers?: WorkerListQuery }>({})

  const jobs = usePagedList<JobRow>(
    async (page, size) => {
      // Subcontracts are searched for everywhere.
      const point = role.value === 3 ? undefined : area.point()
      const query = jobQuery(search, page, size, point)
      asked.jobs = query
      const { area_id, work_id, lat, lng } = query
      track({ event_name: 'earch_submit', page_id, area_id, job_position_type_id: work_id, lat, lng })
      const answer = readPage(await api.work.jobList.get(query))
      trackJobsShown(traits.value.events.impression, page_id, answer.rows)
      return point ? answer : { ...answer, rows: withoutDistances(answer.rows) }
    },
    { key: (job) => job.type_id },
  )

  const workers = usePagedList<WorkerRow>(
    async (page, size) => {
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
      trackWorkersShown(traits.value.events.impression, page_id, answer.rows.length + (page > 1 ? workers.rows.length : 0))
      return answer
    },
    { key: (worker) => worker.member_resume_id },
  )

  const list = computed(() => (traits.value.lists === 'jobs' ? jobs : workers))

  /** Searches anew with a changed part. */
  function change(part: Partial<Search>) {
    Object.assign(search, part)
    list.value.reload()
  }

  /** Waits a moment for the member's city, so that no other one's results show first. */
  async function startHere() {
    const found = area.locate()
    const first = Promise.race([found, pause(LONGEST_WAIT_MS).then(() => undefined)])
    list.value.reload(first.then((here) => (search.area ??= here ?? BEIJING)))
    const here = await found
    if (here && search.area === BEIJING) change({ area: here })
  }

  function start(as: RoleNumber, keyword: string) {
    role.value = as
    search.keyword = keyword
    const known = as !== 3 && area.known(as)
    if (as === 3 || known) change({ area: known || null })
    else startHere()
  }

  return { role, traits, search, list, asked, jobs, workers, start, change }
}
