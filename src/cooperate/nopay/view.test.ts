import { expect, test } from 'vitest'
import { viewOf, type Action } from './view'

const customer = { is_service_staff: 0, is_manager: 0, is_service_shopowner: 0, is_legal_service: 0 }
const handler = { ...customer, is_manager: 1 }

test.each<[string, object, number, boolean, boolean, Action[], boolean]>([
  ['who orders for themselves', customer, 0, false, true, ['back', 'pay'], false],
  ['who orders for themselves and has not paid yet', customer, 10, false, true, ['back', 'pay'], false],
  ['who has paid', customer, 20, false, false, [], false],
  ['whose paid order can still be paid', customer, 30, false, false, ['back', 'pay'], false],
  ['who orders for a customer', handler, 0, false, true, ['payForThem', 'share'], false],
  ['who has ordered for a customer', handler, 10, false, true, ['payForThem', 'share'], true],
  ['whom the payment was shared with', customer, 10, true, false, ['pay'], true],
  ['a handler whom the payment was shared with', handler, 10, true, false, ['pay'], true],
  ['of whom nothing is known', {}, 0, false, true, ['back', 'pay'], false],
])('%s', (_, roles, payState, isPayer, canEdit, buttons, paysDirectly) => {
  expect(viewOf({ roles, payState, isPayer })).toMatchObject({ canEdit, buttons, paysDirectly })
})
