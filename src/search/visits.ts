import { EMPLOYER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'search/worker/index': { isBlank: true },
  'search/positionSort': { by: EMPLOYER },
}
