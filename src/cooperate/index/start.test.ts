import { expect, test } from 'vitest'
import { noFilter } from '@/components/cooperation/companyFilter'
import { projectOf, newProject } from '../project'
import { agentIn, changesIn, keptFor, projectFor } from './start'

const first = [
  { text: '建筑工程', value: 2 },
  { text: '一级', value: 4 },
]
const range = [{ text: '专业承包/钢结构工程', value: '8,9' }]
const held = [4, 9].map((type_id) => ({ id: 20_000 + type_id, name: '', type_id, selected: 0 }))
const form = {
  pro_name: '安置房二期',
  qualificationsList: [first, [{ text: '特级', value: 3 }]],
  enterprise_bid_id: 7,
  personal_name: '周建国',
}

test.each([
  ['plain', '0', 0, undefined, '安置房二期'],
  ['plain', '0', 0, 1001, '安置房二期'],
  ['for a company', '1', 1001, undefined, '安置房二期'],
  ['for a company', '1', 1001, 1001, '安置房二期'],
  ['for another company', '1', 1001, 1002, undefined],
] as const)('a project put aside %s', (_, isSelectCompany, id, companyId, name) => {
  const kept = keptFor({ form, fileList1: ['a.pdf'], locTabIndex: 1, isSelectCompany, id }, companyId)
  expect(kept?.pro_name).toBe(name)
  expect(kept ?? {}).not.toHaveProperty('enterprise_bid_id')
  expect(kept ?? {}).not.toHaveProperty('personal_name')
})

test('older versions stored sums with separators and places as text', () => {
  const kept = keptFor({ form: { bid_price: '12,000,000', address_: '山东省_济南市', company_type: '' } })
  expect(kept).toMatchObject({ bid_price: '12000000', address_: ['山东省', '济南市'], company_type: 2, files: [] })
})

test('a chosen company is asked only for what it holds', () => {
  const kept = { ...newProject(), ...form }
  expect(projectFor(held, kept).qualificationsList).toEqual([first])
  const found = projectFor(held, kept, { ...noFilter(), qualificationsList: [range], region: ['山东省'] })
  expect(found).toMatchObject({ pro_name: '安置房二期', qualificationsList: [range], company_address: '山东省' })
})

test('an order of the server becomes a project again', () => {
  const extend_text = JSON.stringify({ company_type: 1, address_: ['济南市'], qualifications: [first], bid_price: '5,000' }).replace(
    /"/g,
    '&quot;',
  )
  const order = { pro_name: '安置房二期', pro_file: 'a.pdf,b.pdf', type: 2, bid_date: '', extend_text }
  expect(projectOf(order as never)).toMatchObject({
    company_type: 1,
    type: 2,
    qualificationsList: [first],
    bid_price: '5000',
    bid_date: '待定',
    files: ['a.pdf', 'b.pdf'],
  })
  expect(projectOf({ ...order, extend_text: '{' } as never)).toMatchObject({ pro_name: '安置房二期', qualificationsList: [] })
})

test('an agent is known by their code', () => {
  expect(agentIn('https://velmora.example/cooperate/index/index?jlr_phone=13800000010&serviceId=7')).toEqual({
    jlr_phone: '13800000010',
    sign_service_id: '7',
  })
  expect(agentIn('cooperate/index/index')).toEqual({ jlr_phone: '', sign_service_id: '' })
})

const inJinan = { company_address: '山东省济南市', address_: ['山东省', '济南市'], pro_latitude: '36.65' }

test.each([
  ['nothing', {}, undefined],
  ['the point of the place, found by itself', { pro_latitude: '36.67', locTabIndex: 1 }, undefined],
  ['a place that the company refuses', { company_address: '', address_: [] }, undefined],
  ['a name', { pro_name: '一期', pro_latitude: '36.67' }, { pro_name: '一期' }],
  ['another place', inJinan, expect.objectContaining(inJinan)],
] as const)('changed in a project: %s', (_, changes, expected) => {
  const saved = { ...newProject(), company_address: '山东省', address_: ['山东省'] }
  expect(changesIn({ ...saved, ...changes } as typeof saved, saved)).toEqual(expected)
})
