import { expect, test } from 'vitest'
import { nextPage } from './nextPage'

const company = (status: number, name = '鲁班&建设') => ({ id: 5, type: 1 as const, name, status: status as never })
const member = { nickname: '老王', bank_cards: { name: '王建国' } as never, helpCompleted: 1 }
const pageTo = '/meinfo/activityCenter/index'
const step = { query: { id: 5, position_type: 1, name: '鲁班&建设', login: 1 }, how: 'replace' }

test.each([
  ['the payment that waits below', { below: 'pages/appPay/appPay', companies: [company(10)] }, 'back'],
  ['the order that a new member is asked to pay', { below: 'cooperate/nopay/nopay', member: { ...member, helpCompleted: 0 } }, 'back'],
  ['the cart of a new member', { below: 'pages_c/order_addcart/order_addcart', member: { ...member, helpCompleted: 0 } }, 'back'],
  ['industry', { companies: [company(50), company(10)] }, { route: 'recruit/initHireEmployees/industry', ...step }],
  ['size', { companies: [company(20), company(10)] }, { route: 'recruit/initHireEmployees/scale', ...step }],
  ['identity', { companies: [company(30)] }, { route: 'recruit/initHireEmployees/bindbankcard', ...step }],
  [
    'the legal person, under the verified name',
    { companies: [company(40)] },
    { route: 'recruit/tip/index', query: { positionId: 5, name: '王建国', from: 'login' }, how: 'replace' },
  ],
  ['back from an unknown step', { companies: [company(0), company(10)] }, 'back'],
  ['back with approved companies', { companies: [company(50)], pageTo }, 'back'],
  ['the guide of a new member', { member: { ...member, helpCompleted: 0 }, pageTo }, { route: 'recruit/init/index', how: 'relaunch' }],
  ['where the asking page wants to go', { pageTo }, { route: 'meinfo/activityCenter/index', how: 'replace' }],
  ['no page of a stranger', { pageTo: 'https://a.example/meinfo/activityCenter/index' }, 'back'],
  ['back otherwise', {}, 'back'],
])('a login leads to %s', (_, login, next) => {
  expect(nextPage({ below: 'pages/me/me', companies: [], member, pageTo: '', ...login })).toEqual(next)
})
