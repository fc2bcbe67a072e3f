import type { Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/goods': { withMall: true },
  'pages_d/goods/order_details': { query: { order_id: 3004 } },
  'pages_d/goods/order_confirm': { query: { cartId: 7001 } },
  'pages_d/goods/cashier': { query: { order_id: 3001 } },
  'pages_d/goods/order_pay_status': { query: { order_id: 3004 } },
  'pages_d/goods/goods_logistics': { query: { orderId: 3004 } },
  'pages_d/goods/goods_return_list': { query: { id: 3004 } },
  'pages_d/goods/goods_return': { query: { id: 3004, cartIds: '[{"cart_id":100030,"cart_num":1}]' } },
  'pages_d/goods/order_after_details': { query: { order_id: 6002 } },
  'pages_d/goods/order_refund_goods': { query: { orderId: 6002 } },
  'pages_d/goods/reservation_details': { query: { id: 7001 } },
  'pages_d/goods/goods_comment_list': { query: { product_id: 1001 } },
  'pages_d/goods/goods_comment_con/index': { query: { unique: 100050, uni: 3006 } },
  'pages_d/goods/goods_comment_con/comment_con': { query: { id: 8042 } },
  'pages_d/goods/goods_comment_con/lottery_comment': { query: { order_id: 3008 } },
}
