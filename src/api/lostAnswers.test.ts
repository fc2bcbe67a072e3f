import { expect, test, vi } from 'vitest'
import { answer, modal, seen, settled } from '@/testing/uni'
import { api } from '.'
import type { ApiFailure } from './failure'
import { onLostAnswer, sendOrFind } from './lostAnswers'

const none = () => {
  throw { errMsg: 'request:fail timeout' }
}
const done = { code: 200, message: '' }
const sent = () => seen.requests.length

const post = (fields = {}) =>
  api.work.job_add.post({ type_id: '7', ...fields } as never).then(
    () => 'done',
    (failure: ApiFailure) => failure,
  )
const refund = (id = 1) =>
  api.office.refund_price.post({ id } as never).then(
    () => 'done',
    (failure: ApiFailure) => failure,
  )

test('whose answer got lost is led to where it shows, and sends it again without a question', async () => {
  answer('employer/create', none)
  await post()
  await settled()
  expect(seen.modals).toEqual(['没有收到回应，可能已经成功。请先查看，以免重复。'])
  expect(seen.moves).toEqual([expect.stringContaining('positionManagement')])
  answer('employer/create', done)
  expect(await post()).toBe('done')
  expect(seen.modals).toHaveLength(1)
})

test('who has not looked is asked before the same is sent again, also with other words', async () => {
  answer('employer/create', none)
  modal.confirm = false
  await post()
  await settled()
  await post({ job_describe: '包吃住' })
  expect(sent()).toBe(1)
  expect(seen.modals.at(-1)).toContain('仍要再提交一次吗')

  answer('employer/create', { code: 400, message: '职位已发布' })
  modal.confirm = true
  await post()
  await settled()
  expect(seen.modals.at(-1)).toBe('职位已发布。上次提交可能已经成功。')
})

test.each([
  { name: 'that has come shows the state', isLoaded: true, asked: 0 },
  { name: 'that failed leaves it open', isLoaded: false, asked: 1 },
])('a page renewed before anybody goes on, $name', async ({ isLoaded, asked }) => {
  const load = vi.fn(async () => isLoaded)
  const leave = onLostAnswer(load)
  answer('app_enterprise_empower/bidSave', { code: 500, message: '系统繁忙' })
  await refund()
  expect(load).toHaveBeenCalledOnce()
  leave()
  await settled()
  const before = seen.modals.length
  answer('app_enterprise_empower/bidSave', done)
  await refund(2)
  expect(seen.modals).toHaveLength(before)
  await refund()
  expect(seen.modals).toHaveLength(before + asked)
})

test('what cannot be found at the server is told once, after the search', async () => {
  answer('employer/create', none)
  const search = vi.fn(() => settled().then(() => undefined))
  await sendOrFind(() => api.work.job_add.post({} as never), search).catch(() => {})
  expect(search).toHaveBeenCalledOnce()
  expect(seen.modals).toEqual([])
  await settled()
  expect(seen.modals).toHaveLength(1)
})

test('without a network nothing is sent', async () => {
  Object.assign(uni, { getNetworkType: async () => ({ networkType: 'none' }) })
  expect(await post()).toMatchObject({ unclear: false })
  await settled()
  expect(sent()).toBe(0)
  expect(seen.toasts).toEqual(['网络连接不可用，请检查网络设置'])
})
