import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/short_video': { withMall: true },
  'pages_d/short_video/sheet': { query: { id: 301 } },
}
