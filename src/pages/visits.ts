import { EMPLOYER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages/positionManagement/index': { by: EMPLOYER },
  'pages/webView/index': { query: { name: 'user' } },
}
