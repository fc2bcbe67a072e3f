import { WORKER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  'pages_d/users': { withMall: true, by: WORKER },
  'pages_d/users/user_invoice_order': { query: { order_id: 3008 } },
  'pages_d/users/user_address': { query: { id: 301 } },
  'pages_d/users/user_card': { query: { id: 3028 } },
  'pages_d/users/message_center/messageDetail': { query: { id: 1 } },
  'pages_d/users/franchisees/state': { query: { id: 1 } },
  'pages_d/users/supplier/state': { query: { id: 3 } },
  'pages_d/users/agent/state': { query: { id: 5 } },
}
