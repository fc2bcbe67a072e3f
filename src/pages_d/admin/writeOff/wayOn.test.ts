import { expect, test } from 'vitest'
import type { VerifyResult } from '@/mall/endpoints/writeOff'
import { codeIn, faultOf, STAFF, wayOn } from './wayOn'

const found = (verify_code_type: string, product_type?: number, status = 0, count = 1): VerifyResult => ({
  auth: STAFF,
  verify_code_type,
  product_type,
  data: Array.from({ length: count }, (_, index) => ({
    id: 7 + index,
    order_id: 'wx1',
    status,
    type: 0,
    total_num: 1,
    pay_price: '1',
    cartInfo: null,
  })),
})

const scanning = 'pages_d/admin/distribution/scanning'

test.each<[string, VerifyResult | null, ReturnType<typeof wayOn>]>([
  ['a reservation', found('reservation'), ['pages_d/admin/reservation_details/index', { id: 7 }]],
  ['an order', found('order'), [`${scanning}/detail/index`, { id: 7, auth: STAFF, code: '01', let: 1 }]],
  ['several orders', found('order', 0, 0, 2), [`${scanning}/detail/index`, { id: 7, auth: STAFF, code: '01', let: 2 }]],
  ['an order that is done', found('order', 0, 2), '该订单已核销'],
  ['a service', found('order', 6), ['pages_d/admin/reservation_write/index', { id: 7, auth: STAFF }]],
  ['a card whose uses are all gone', found('order', 4, 2), [`${scanning}/detail/index`, { id: 7, auth: STAFF, code: '01', let: 1 }]],
  ['a buyer', found('user', undefined, 0, 0), [`${scanning}/index`, { auth: STAFF, code: '01' }]],
  ['something else', found('table'), [`${scanning}/index`, { auth: STAFF, code: '01' }]],
  ['something else with goods', found('table', 3), '没有可核销的内容'],
  ['an order that is gone', found('order', 0, 0, 0), '没有可核销的内容'],
  ['nothing', null, '没有可核销的内容'],
])('the code of %s leads on, and keeps who writes off', (_, result, way) => expect(wayOn(result, '01')).toEqual(way))

test.each([
  ['0012', '0012', ''],
  ['pages/x?scene=a%26code%3D42', '42', ''],
  ['/pages/x?code=42code=7', '42', ''],
  ['12 3', '12 3', '请输入正确的核销码'],
  ['１２', '１２', '请输入正确的核销码'],
  ['https://velmora.example/app', 'https://velmora.example/app', '请输入正确的核销码'],
  [' ', '', '请输入核销码'],
])('what is scanned as %s', (text, code, fault) => expect([codeIn(text), faultOf(codeIn(text))]).toEqual([code, fault]))
