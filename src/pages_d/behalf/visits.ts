import { MALL_ADMIN, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/behalf': { by: MALL_ADMIN, withMall: true },
  'pages_d/behalf/order_confirm': { query: { uid: 10002, goods: '[{"product_id":1001,"unique":"g1001s1","cart_num":2}]' } },
  'pages_d/behalf/cashier': { query: { uid: 10002, order_id: 3001 } },
}
