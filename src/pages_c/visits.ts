import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  pages_c: { withMall: true },
  'pages_c/goods_details/index': { query: { id: 1001 } },
}
