import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/extension': { withMall: true },
}
