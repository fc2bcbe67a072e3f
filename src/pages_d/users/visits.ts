import { WORKER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/users': { withMall: true, by: WORKER },
  'pages_d/users/user_address': { query: { id: 301 } },
  'pages_d/users/user_card': { query: { id: 3028 } },
}
