import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  company: { query: { id: 1001 } },
  'company/chengxin/info': { query: { id: 60001 } },
  'company/rongyu/info': { query: { id: 50001 } },
  'company/zb/info': { query: { id: 40001 } },
}
