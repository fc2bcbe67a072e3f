import { PARTNER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  settle: { by: PARTNER },
  'settle/companyts/companyts': { query: { type: 1 } },
  'settle/result/result': { query: { type: 1 } },
  'settle/sign/sign': { query: { id: 'reg405' } },
}
