import { SERVICE_CENTRE, type Visits } from '@/testing/visits'

export const visits: Visits = {
  incomeinfo: { by: SERVICE_CENTRE },
  'incomeinfo/assign/assign': { query: { sign_service_id: 31, id: 1 } },
  'incomeinfo/compSettl/compSettl': { query: { eid: 31 } },
  'incomeinfo/compSettlDetail/index': { query: { id: 1019 } },
  'incomeinfo/detail/detail': { query: { id: 7018, type: 1 } },
  'incomeinfo/income/incomeStaff': { query: { id: 31 } },
  'incomeinfo/income/Acceptance': { query: { sign_service_id: 31, id: 1 } },
}
