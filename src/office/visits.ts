import { OFFICE, type Visits } from '@/testing/visits'

export const visits: Visits = {
  office: { by: OFFICE, query: { eid: 1001 } },
  'office/coopDetails/coopDetails': { query: { bid: 6010, tabIndex: 1 } },
}
