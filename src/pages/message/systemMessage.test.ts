import { expect, test } from 'vitest'
import type { Notice } from '@/api/types/messages'
import { openingOf } from './systemMessage'

test.each([
  [
    '订单未支付',
    '/pages/x/orderlist?bid_id=7&bid_price=900',
    'meinfo/orderlist/orderlist',
    false,
    ['click_payment_redirect', 'click_message'],
  ],
  [
    '发票待开具',
    '/cooperate/authStatus/authStatus?id=3',
    '/cooperate/authStatus/authStatus?id=3',
    false,
    ['click_authorization_handle', 'click_message'],
  ],
  ['项目通知', '/cooperate/authStatus/authStatus?id=3', '/cooperate/authStatus/authStatus?id=3', false, []],
  ['新职位', ' /pages/workList/ index', '/pages/workList/index', true, []],
  ['活动', '/pages/webView/index', '/pages/webView/index', false, []],
  ['欢迎', undefined, '', false, []],
])('%s with the link %s', (member_msg_title, member_msg_url, link, asSeeker, events) => {
  const opening = openingOf({ member_msg_title, member_msg_url } as Notice)
  expect({ ...opening, events: opening.events.map(({ event_name }) => event_name) }).toEqual({ link, asSeeker, events })
})
