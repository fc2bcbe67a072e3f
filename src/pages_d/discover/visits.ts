import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/discover': { withMall: true },
  'pages_d/discover/discoverUser': { query: { id: 10003, is_store: 2 } },
  'pages_d/discover/discoverDetails': { query: { id: 1 } },
  'pages_d/discover/discoverVideo': { query: { id: 3 } },
}
