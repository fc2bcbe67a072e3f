import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/annex': { withMall: true },
  'pages_d/annex/offline_result': { query: { site_name: '工地商城' } },
  'pages_d/annex/special': { query: { id: 1 } },
}
