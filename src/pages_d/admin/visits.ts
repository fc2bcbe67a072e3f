import { MALL_ADMIN, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/admin': { by: MALL_ADMIN, withMall: true },
}
