import { expect, test } from 'vitest'
import { scannedPage } from './scannedPage'

test.each([
  ['https://a.example/settle/settlelist/settlelist?x=1&pc_login_code=7', 'settle/settlelist/settlelist', { q: expect.any(String) }],
  [
    'https://a.example/?from=web&pc_positionManagement=88=2=5',
    'recruit/positionManagement/details',
    { id: '88', occupationType: '2', type_id: '5' },
  ],
  ['pc_company_details=123', 'company/info/info', { id: '123' }],
  ['pc_joinList=3', 'pages/workList/index', { occupationType: '3' }],
  ['pc_join_type=5', 'settle/addcompany/addcompany', { isCom: 1, isPc: 1, isBack: 1, sign_service_type: 1 }],
])('the code "%s" leads to %s', (text, route, query) => expect(scannedPage(text)).toEqual({ route, query }))

test('the code of a login on the web stands in no address', () =>
  expect(scannedPage('https://a.example/?pc_login_code=7')).toEqual({ route: 'pages/pcLogin/pcLogin', data: { code: '7' } }))

test.each(['pc_login_code=', 'pc_positionManagement=88', 'pc_personalDetails', 'https://a.example/'])(
  'the code "%s" leads nowhere',
  (text) => expect(scannedPage(text)).toBeUndefined(),
)
