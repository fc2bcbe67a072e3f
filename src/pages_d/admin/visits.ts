import { MALL_ADMIN, STORE_MANAGER, STORE_CLERK, STORE_DRIVER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/admin': { by: MALL_ADMIN, withMall: true },
  'pages_d/admin/reservation_write': { by: STORE_CLERK, query: { id: 3023 } },
  'pages_d/admin/reservation_details': { by: STORE_CLERK, query: { id: 7003 } },
  'pages_d/admin/reservation_list': { by: STORE_CLERK },
  'pages_d/admin/goods/specs': { query: { id: 1001 } },
  'pages_d/admin/goods/specsStock': { query: { id: 1001 } },
  'pages_d/admin/orderDetail': { query: { id: 3004 } },
  'pages_d/admin/delivery': { query: { id: 3003 } },
  'pages_d/admin/order/store': { by: STORE_MANAGER, query: { isManager: 1 } },
  'pages_d/admin/logistics': { query: { orderId: 3004 } },
  'pages_d/admin/refund': { query: { id: 3003 } },
  'pages_d/admin/refundOrderDetail': { query: { id: 6002 } },
  'pages_d/admin/distribution': { by: STORE_DRIVER },
  'pages_d/admin/distribution/scanning/index': { by: STORE_CLERK, query: { auth: 4, code: '620079205838' } },
  'pages_d/admin/distribution/scanning/detail': { by: STORE_CLERK, query: { auth: 4, id: 3005 } },
  'pages_d/admin/distribution/orderDetail': { query: { order_id: 3032 } },
  'pages_d/admin/delivery_confirm': { by: STORE_DRIVER, query: { order_id: 3032 } },
  'pages_d/admin/work/store': { by: STORE_CLERK },
  'pages_d/admin/spread': { by: STORE_CLERK },
}
