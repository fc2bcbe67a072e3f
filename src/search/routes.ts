import type { JobFilter } from '@/api/types/jobs'
import type { WorkerFilter } from '@/api/types/workers'
import { pages } from '../navigation/routes'

const own = {
  'search/positionFilter/index': { filterData: {} as Partial<JobFilter> },
  'search/positionSort/index': {},
  'search/workerFilter/index': { filterData: {} as Partial<WorkerFilter> },
  'search/work/index': { name: '', searchType: '' },
  'search/worker/index': {},
  'search/workSearch/index': { name: '' },
  'search/workerSearch/index': { name: '' },
}

pages(own)

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
