import { api } from '@/api'
import { readPage } from '@/api/answers'
import type { JobRow } from '@/api/types/jobs'
import type { WorkerRow } from '@/api/types/workers'
import { withoutDistances } from '@/components/recruit/rows'
import { readStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { BEIJING } from '@/utils/areas'

const SHOWN = 3
const NEAREST = 3

interface Nearby {
  jobs: JobRow[]
  workers: WorkerRow[]
}

async function jobsNearby() {
  const { locMes, isHere } = useLocStore()
  const { lng, lat } = locMes?.loc ?? BEIJING
  const here = readStored('locCityId')
  const { rows } = readPage(
    await api.work.jobList.get({
      page: 1,
      page_size: SHOWN,
      lng,
      lat,
      work_id: '',
      area_id: here?.districtId || here?.cityId || BEIJING.area_id,
      type_name: '',
      order: NEAREST,
      position_type: 1,
    }),
  )
  return isHere ? rows : withoutDistances(rows)
}

const workersNearby = async () => readPage(await api.work.near_worker({ jmr_id: '', area_ids: '' })).rows

/** Posts for who promoted a resume, workers for who promoted a post. */
export async function findNearby(role: number): Promise<Nearby> {
  const jobs = role === 1 ? await jobsNearby() : []
  const workers = role === 1 ? [] : await workersNearby()
  return { jobs: jobs.slice(0, SHOWN), workers: workers.slice(0, SHOWN) }
}
