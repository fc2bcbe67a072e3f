import { expect, test, vi } from 'vitest'
import { answer, modal, pages, seen, settled } from '@/testing/uni'
import { api } from '.'
import type { ApiFailure } from './failure'
import { onLostAnswer, sendOrFind } from './lostAnswers'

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
const refund = (id = 1) => outcome(api.office.refund_price.post({ id } as never))
const address = { address_detail: '经十路77号', realname: '马娟', phone: '13900000077' }
const addAddress = () => outcome(api.me.addressAdd.post(address as never))

test('who gets no answer is led to where it shows, and asked once before the very same is sent again', async () => {
  answer('employer/create', none)
  await post()
  expect(seen.modals).toEqual(['没有收到回应，可能已经成功。请先查看，以免重复。'])
  expect(seen.moves).toEqual([expect.stringContaining('positionManagement')])

  // Another post is nobody's question.
  answer('employer/create', done)
  expect(await post({ type_id: '8' })).toBe('done')
  expect(seen.modals).toHaveLength(1)

  await post()
  expect(seen.modals.at(-1)).toBe('刚才的提交成功了吗？')
  expect(countOf('employer/create')).toBe(2)
  expect(await post()).toBe('done')
  expect(seen.modals).toHaveLength(2)
})

test('a list below is gone back to in place of opening it once more', async () => {
  pages.push('pages/positionManagement/index', 'recruit/hireEmployees/index')
  answer('employer/create', none)
  await post()
  expect(seen.moves).toEqual(['navigateBack'])
})

test("a refusal shows the server's words, whatever its code, and proves nothing of an earlier try", async () => {
  modal.confirm = false
  answer('employer/create', none)
  await post()
  answer('employer/create', { code: 500, message: '今日次数已用完' })
  expect(await post()).toMatchObject({ unclear: false })
  expect(seen.toasts).toEqual(['今日次数已用完'])
  expect(seen.modals.at(-1)).toBe('刚才的提交成功了吗？')
})

test('what a list shows is found there, and nobody is asked', async () => {
  const list = (...rows: object[]) => answer('Users/address_list', { ...done, result: rows })
  const stored = { address_detail: '经十路77号', address_realname: '马娟', address_mob_phone: '139****0077' }
  answer('Users/address_add', none)
  list(stored)
  expect(await addAddress()).toBe('done')

  list()
  await addAddress()
  expect(seen.toasts).toEqual(['没有收到回应，请重试'])
  // It has come late.
  list(stored)
  expect(await addAddress()).toBe('done')
  expect(countOf('Users/address_add')).toBe(2)
  expect(seen.modals).toEqual([])
})

test.each([
  { name: 'that has come shows the state', isLoaded: true, asked: 0 },
  { name: 'that failed leaves it open', isLoaded: false, asked: 1 },
])('a page renewed before anybody goes on, $name', async ({ isLoaded, asked }) => {
  const load = vi.fn(async () => isLoaded)
  const leave = onLostAnswer(load)
  answer('app_enterprise_empower/bidSave', { code: 504, message: 'Gateway Time-out' }, 504)
  await refund()
  expect(load).toHaveBeenCalledOnce()
  leave()
  const before = seen.modals.length
  answer('app_enterprise_empower/bidSave', done)
  await refund()
  expect(seen.modals).toHaveLength(before + asked)
})

test('what cannot be found at the server is told once, after the search', async () => {
  answer('employer/create', none)
  const toldBefore: string[] = []
  const search = () => settled().then(() => void toldBefore.push(...seen.modals))
  await outcome(sendOrFind(() => api.work.job_add.post({} as never), search))
  expect(toldBefore).toEqual([])
  expect(seen.modals).toHaveLength(1)
})

test('without a network nothing is sent', async () => {
  Object.assign(uni, { getNetworkType: async () => ({ networkType: 'none' }) })
  expect(await post()).toMatchObject({ unclear: false })
  expect(countOf('employer/create')).toBe(0)
  expect(seen.toasts).toEqual(['网络连接不可用，请检查网络设置'])
})
