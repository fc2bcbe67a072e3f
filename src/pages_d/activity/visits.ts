import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/activity': { withMall: true },
  'pages_d/activity/goods_bargain_details/index': { query: { id: 2024 } },
  'pages_d/activity/goods_details/index': { query: { id: 3030, type: 3 } },
}
