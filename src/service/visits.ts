import { SERVICE_CENTRE, type Visits } from '@/testing/visits'

export const visits: Visits = {
  service: { by: SERVICE_CENTRE },
  'service/info/info': { query: { id: 34 } },
}
