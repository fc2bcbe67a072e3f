import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/extension': { withMall: true },
  'pages_d/extension/news_details': { query: { id: 1 } },
}
