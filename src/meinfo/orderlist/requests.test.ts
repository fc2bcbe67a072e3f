import { expect, test } from 'vitest'
import type { BidTask } from '@/api/types/cooperation'
import { buttonsOf, factsOf, type RequestState } from './requests'

const request: BidTask = {
  id: 1,
  eid: 2,
  pro_name: '安置房主体工程',
  company_name: '岳峙建工',
  type: 1,
  bid_date: '',
  bid_amount: '900',
  pay_state: 10,
  is_use: 2,
  is_del: 0,
  power_type: 0,
  power_status: 0,
  express_cname: '0',
  express_no: '0',
  invoice: 0,
}

const cases: [about: string, state: RequestState, fields: Partial<BidTask>, buttons: string][] = [
  ['unpaid', 'waiting', { is_use: 0 }, '作废 修改 支付授权费'],
  ['state 30 is unpaid too', 'waiting', { is_use: 0, pay_state: 30 }, '作废 修改 支付授权费'],
  ['paid', 'waiting', { is_use: 0, pay_state: 20 }, ''],
  ['granted', 'finished', {}, '开发票 申请授权书'],
  ['letter asked for', 'finished', { power_type: 2, invoice: 1 }, '申请中'],
  ['letter is there', 'finished', { power_type: 1, power_status: 1, invoice: 1 }, '下载授权书'],
  ['letter comes by mail', 'finished', { power_type: 2, power_status: 1, invoice: 1 }, ''],
  ['building needs no letter', 'finished', { type: 2 }, '开发票'],
  ['refused', 'finished', { is_use: 1 }, ''],
  ['voided', 'finished', { is_del: 1 }, ''],
]

test.each(cases)('what can be done: %s', (_, state, fields, buttons) => {
  expect(
    buttonsOf({ ...request, ...fields }, state)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(buttons)
})

test('a card tells that the company has refused', () => {
  expect(factsOf({ ...request, is_use: 1 }, 'finished').at(-1)!.value).toBe('授权失败')
})

test('a card tells how the letter comes', () => {
  const mailed = { ...request, power_type: 2, power_status: 1, express_no: 'SF14' } as const
  const shown = (fields: Partial<BidTask>) => factsOf({ ...mailed, ...fields }, 'finished').map(({ value }) => value)
  expect(shown({})).toEqual(['安置房主体工程', '待定', '投标联营合作', '纸质版', 'SF14'])
  expect(shown({ express_cname: '顺丰速运', express_no: '0' }).at(-1)).toBe('【顺丰速运】-')
  expect(shown({ type: 2, power_type: 0 })).toEqual(['安置房主体工程', '施工联营合作'])
})
