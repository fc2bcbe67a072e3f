import { expect, test, vi } from 'vitest'
import * as carrier from '@/platform/carrierLogin'
import { runHook } from '@/testing/lifecycle'
import { answer, pages, seen } from '@/testing/uni'
import { useQuickLoginFirst } from './useLoginFirst'

vi.mock('@/platform/carrierLogin')
vi.mock('@/app/newLogin', () => ({ logIn: (ask: () => unknown) => ask() }))

const grant = { access_token: 'a', openid: 'o' }
const done = { state: 'done' } as const
const failed = { state: 'failed' } as const

function use(check: object, sheet: object = failed) {
  Object.assign(uni, { getSystemInfoSync: () => ({}), getDeviceInfo: () => ({}) })
  vi.mocked(carrier.checkCarrierLogin).mockResolvedValue(check as never)
  vi.mocked(carrier.openCarrierSheet).mockResolvedValue(sheet as never)
  vi.mocked(carrier.carrierNumber).mockResolvedValue({ ...done, value: '13800000001' })
  answer('getphone', { code: 200, message: '', result: { token: 't' } })
  const action = vi.fn()
  return { action, tap: () => useQuickLoginFirst()(action) }
}

test("a tap goes on after a login by the phone's own number", async () => {
  const { action, tap } = use(done, { ...done, value: grant })
  await tap()
  expect(action).toHaveBeenCalledOnce()
  expect(seen.moves).toEqual([])
})

test('who closes the sheet meant to', async () => {
  const { action, tap } = use(done, { state: 'cancelled' })
  await tap()
  expect(action).not.toHaveBeenCalled()
  expect(seen.moves).toEqual([])
})

test.each([
  ['no carrier knows the phone', failed],
  ['the carrier fails', done],
])('the login page takes over where %s, and leads back to the tap', async (_, check) => {
  vi.useFakeTimers()
  const { action, tap } = use(check)
  await tap()
  await vi.advanceTimersByTimeAsync(1500)
  expect(seen.moves).toEqual(['navigateTo /login/login/login'])
  uni.setStorageSync('token', 't')
  pages.pop()
  await runHook('show')
  expect(action).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
