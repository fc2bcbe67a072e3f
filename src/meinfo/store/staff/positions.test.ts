import { expect, test } from 'vitest'
import { changeOf, removalOf, type Position, type Viewer } from './positions'

const owner = { name: '何晓燕', tel: '13800000009', position: '店长' } as const
const salesman = { name: '罗少华', tel: '13800000010', position: '业务员' } as const
const asOwner: Viewer = { phone: owner.tel, isShopOwner: true }
const asLegalPerson: Viewer = { phone: '13800000001', isShopOwner: false }

test.each<[string, typeof owner | typeof salesman, Position, Viewer, RegExp | undefined]>([
  ['the shop owner hands the store over', salesman, '店长', asOwner, /设为店长？$/],
  ['the shop owner gives it up', owner, '业务员', asOwner, /设为业务员？$/],
  ['the legal person names a shop owner', salesman, '店长', asLegalPerson, undefined],
  ['the legal person replaces the shop owner', owner, '业务员', asLegalPerson, undefined],
])('%s', (_, person, next, viewer, end) => {
  const { question, leaves } = changeOf(person, next, viewer)
  expect(question ?? '').toMatch(end ?? /^$/)
  expect(leaves).toBe(Boolean(end))
})

test('who removes themselves is told what it means', () => {
  expect(removalOf(salesman, asOwner)).toEqual({ leaves: false, question: '确认要删除“罗少华”吗？' })
  expect(removalOf(owner, asOwner).question).toMatch(/^每个门店仅允许存在一个店长，何晓燕删除后/)
})
