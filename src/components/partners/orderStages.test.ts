import { expect, test } from 'vitest'
import type { PartnerOrder } from '@/api/types/serviceWork'
import { actionsOf, linesOf, stageTabs, titleOf, type OrderView } from './orderStages'

const order: PartnerOrder = {
  id: 1,
  bid: 1,
  pro_num: 'VM1',
  company_name: '岳峙建设',
  pro_name: '人才公寓',
  type: 1,
  bid_date: '2027-02-01',
  status: 0,
  is_use: 0,
  state: 1,
  price: '1234.5',
  price_num: 2,
  confirm_price_num: 1,
  images: '',
}
const won = { state: 2 }

const text = (fields: Partial<PartnerOrder>, view: OrderView) =>
  linesOf({ ...order, ...fields }, view)
    .map(({ label, value }) => label + value)
    .slice(2)
    .join(' ')

test.each<[string, Partial<PartnerOrder>, OrderView, string]>([
  ['to be accepted', {}, { stage: 0, identity: 6 }, ''],
  ['accepted, not yet granted', { status: 1 }, { stage: 0, identity: 6 }, '授权状态：等待授权'],
  ['without a date', { bid_date: '' }, { stage: 1, identity: 6 }, '开标日期：待定'],
  ['without a tender', { type: 2 }, { stage: 1, identity: 6 }, ''],
  ['won, for the manager', won, { stage: 2, identity: 1 }, '开标日期：2027-02-01 打款次数：2/1 预估收益：+￥1,234.50'],
  ['won, for a salesman', won, { stage: 2, identity: 5 }, '开标日期：2027-02-01 打款次数：2/1'],
])('an order %s', (_, fields, view, lines) => {
  expect(text(fields, view)).toBe(lines)
})

test('a manager knows an order by its number, everybody else by the company', () => {
  expect(titleOf(order, { stage: 1, identity: 1 })).toBe('VM1')
  expect(titleOf(order, { stage: 1, identity: 2 })).toBe('岳峙建设')
})

test('only open orders of a centre are answered', () => {
  expect(actionsOf(order, { stage: 0, identity: 6 }).answer).toBe(true)
  expect(actionsOf({ ...order, status: 2 }, { stage: 0, identity: 6 }).answer).toBe(false)
  expect(actionsOf(order, { stage: 1, identity: 6 }).answer).toBe(false)
})

test('tabs tell their counts once they are known', () => {
  expect(
    stageTabs(true, { wait: 2, wait_count: 0 })
      .map(({ name }) => name)
      .slice(0, 3),
  ).toEqual(['待接受(2)', '待确认(0)', '打款中'])
  expect(stageTabs(false, {})[0]).toEqual({ type: 1, name: '待确认' })
})
