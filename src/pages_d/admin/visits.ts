import { MALL_ADMIN, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/admin': { by: MALL_ADMIN, withMall: true },
  'pages_d/admin/orderDetail': { query: { id: 3004 } },
  'pages_d/admin/delivery': { query: { id: 3003 } },
  'pages_d/admin/logistics': { query: { orderId: 3004 } },
  'pages_d/admin/refund': { query: { id: 3003 } },
  'pages_d/admin/refundOrderDetail': { query: { id: 6002 } },
}
