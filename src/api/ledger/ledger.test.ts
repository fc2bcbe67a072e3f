import { expect, test } from 'vitest'
import { dismissMember, presentUser, welcomeMember } from '@/storage/user'
import { answer, modal, pages, seen, settled } from '@/testing/uni'
import { api } from '..'
import type { ApiFailure } from '../failure'
import { inForm } from './forms'
import { hasArrived } from './ledger'

const none = () => {
  throw { errMsg: 'request:fail timeout' }
}
const done = { code: 200, message: '' }
const countOf = (path: string) => seen.requests.filter(({ url }) => url.endsWith(path)).length
const outcome = async (call: Promise<unknown>) => {
  const ends = await call.then(
    () => 'done',
    (failure: ApiFailure) => failure,
  )
  await settled()
  return ends
}

const post = (fields = {}) => outcome(api.work.job_add.post({ type_id: '7', ...fields } as never))
const invoice = (bid: number) => outcome(api.service.invoice.post({ bid, invoice_amount: '461.26' } as never))

test('who gets no answer is led to where it shows, and asked before the same is sent again', async () => {
  answer('employer/create', none)
  await post()
  expect(seen.modals).toEqual(['没有收到回应，职位发布可能已经成功。请先查看，以免重复。'])
  expect(seen.moves).toEqual([expect.stringContaining('positionManagement')])

  answer('employer/create', done)
  expect(await post()).toBe('done')
  expect(seen.modals.at(-1)).toBe('刚才的职位发布成功了吗？')
  expect(countOf('employer/create')).toBe(1)
  await post()
  expect([countOf('employer/create'), seen.modals.length]).toEqual([2, 2])
})

test('what has changed since is not sent on the word for what was there before', async () => {
  answer('employer/create', none)
  await post()
  answer('employer/create', done)
  expect(await post({ type_id: '8' })).toMatchObject({ unclear: false })
  expect(countOf('employer/create')).toBe(1)
  expect(await post({ type_id: '8' })).toBe('done')
})

test('each thing has its own question, which names the sum', async () => {
  answer('income/invoice', none)
  await invoice(1)
  answer('income/invoice', done)
  expect(await invoice(2)).toBe('done')
  expect(seen.modals).toHaveLength(1)
  modal.confirm = false
  await invoice(1)
  expect(seen.modals.at(-1)).toBe('刚才的发票上传 ¥461.26 成功了吗？')
  expect(countOf('income/invoice')).toBe(3)
})

test('a list below is gone back to in place of opening it once more', async () => {
  pages.push('pages/positionManagement/index', 'recruit/hireEmployees/index')
  answer('employer/create', none)
  await post()
  expect(seen.moves).toEqual(['navigateBack'])
})

test("a refusal shows the server's words, whatever its code, and ends what was sent with it", async () => {
  modal.confirm = false
  answer('employer/create', none)
  await post()
  answer('employer/create', { code: 500, message: '今日次数已用完' })
  expect(await post()).toMatchObject({ unclear: false })
  expect(seen.toasts).toEqual(['今日次数已用完'])
  expect(seen.modals).toHaveLength(2)
  await post()
  expect(seen.modals).toHaveLength(2)
})

const address = { address_id: '', address_detail: '项目部', realname: '马娟', phone: '13900000077', city: '青岛市' }
const addressForm = { name: 'address', content: '' }
const addAddress = () => outcome(api.me.addressAdd.post(address as never))
const stored = { address_id: 5, address_detail: '项目部', address_realname: '马娟', address_mob_phone: '139****0077', city_name: '青岛市' }

test.each([
  ['is new there', [], [stored], 'done'],
  ['was there before', [stored], [stored], undefined],
  ['is in another city', [], [{ ...stored, city_name: '济南市' }], undefined],
  ['has another number', [], [{ ...stored, address_mob_phone: '158****0077' }], undefined],
])('an address whose answer got lost is found in the list when the same %s', async (_, before, after, ends) => {
  let rows: object[] = before
  answer('Users/address_list', () => ({ ...done, result: rows }))
  answer('Users/address_add', () => {
    rows = after
    return none()
  })
  const end = await addAddress()
  expect(end === 'done').toBe(ends === 'done')
  expect(seen.modals).toHaveLength(ends ? 0 : 1)
})

test.each([
  ['is sent again', async () => (await addAddress()) === 'done'],
  ['opens again', () => hasArrived(addressForm)],
])('what came late is found before anybody is asked, when its form %s', async (_, findOut) => {
  let rows: object[] = []
  answer('Users/address_list', () => ({ ...done, result: rows }))
  answer('Users/address_add', none)
  await inForm(addressForm, addAddress)
  rows = [stored]
  expect(await inForm(addressForm, findOut)).toBe(true)
  expect([countOf('Users/address_add'), seen.modals.length]).toEqual([1, 1])
})

test('it belongs to its member, also while it is on its way', async () => {
  welcomeMember(7)
  answer('employer/create', () => new Promise(() => {}))
  post()
  await settled()
  dismissMember()
  welcomeMember(8)
  answer('employer/create', done)
  expect([presentUser().id, await post(), seen.modals]).toEqual(['8', 'done', []])
  dismissMember()
})

test('without a network nothing is sent, and nothing is asked later', async () => {
  const { getNetworkType } = uni
  Object.assign(uni, { getNetworkType: async () => ({ networkType: 'none' }) })
  expect(await post()).toMatchObject({ unclear: false })
  expect(countOf('employer/create')).toBe(0)
  expect(seen.toasts).toEqual(['网络连接不可用，请检查网络设置'])
  Object.assign(uni, { getNetworkType })
  answer('employer/create', done)
  expect(await post()).toBe('done')
  expect(seen.modals).toEqual([])
})
