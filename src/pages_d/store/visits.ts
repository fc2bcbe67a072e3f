import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/store': { withMall: true },
  'pages_d/store/home': { query: { id: 1 } },
  'pages_d/store/info': { query: { id: 1 } },
}
