import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages/webView/index': { query: { name: 'user' } },
}
