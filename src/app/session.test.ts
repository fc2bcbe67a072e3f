import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useMallLoginStore } from '@/store/mallLogin'
import { useStatusStore } from '@/store/status'
import { useUserStore } from '@/store/user'
import { pages, seen } from '@/testing/uni'
import { expireLogin, logout, requireLogin } from './session'

const left = vi.hoisted((): string[] => [])
vi.mock('@/platform/screen', () => ({ setBadge: () => {} }))
vi.mock('@/platform/chat', () => ({ endChat: () => left.push('chat') }))
vi.mock('@/platform/push', () => ({ stopPush: async () => left.push('notices') }))
vi.mock('@/platform/files', () => ({ forgetFiles: async () => left.push('files') }))

beforeEach(() => {
  left.length = 0
  vi.useFakeTimers()
  setActivePinia(createPinia())
})
afterEach(() => {
  vi.runAllTimers()
  vi.useRealTimers()
})

function logIn() {
  const mine = { token: 'a', member_id: 7, userPhone: '13800000001', settle_1: { personal_id: '3701' }, searchHistryList: ['木工'] }
  const everybodys = { recruitId: 2, locMes: { city: '济南市' }, isNet: true }
  for (const [key, value] of Object.entries({ ...mine, ...everybodys })) uni.setStorageSync(key, value)
  useMallLoginStore().login({ token: 'mall', time: 60 })
  useUserStore().handler = { is_manager: 1 }
  useStatusStore().officeNum = 4
  return { mine: Object.keys(mine), everybodys: Object.keys(everybodys) }
}

test('a logout leaves nothing of the member, and what belongs to the phone', async () => {
  const { mine, everybodys } = logIn()
  logout()
  expect(mine.filter((key) => uni.getStorageSync(key))).toEqual([])
  expect(everybodys.every((key) => uni.getStorageSync(key))).toBe(true)
  expect(useMallLoginStore().isLogin).toBe(false)
  expect(useUserStore()).toMatchObject({ handler: {}, isRealName: false })
  expect(useStatusStore()).toMatchObject({ officeNum: 0, recruitId: 2 })

  await vi.runAllTimersAsync()
  expect(left).toEqual(['chat', 'files', 'notices'])
  expect(seen.toasts).toEqual(['退出成功'])
  expect(seen.moves).toEqual(['reLaunch /pages/workList/index'])
})

test('a login that the server ends leaves as little on the phone, and a guest has nothing to leave', async () => {
  logIn()
  expireLogin()
  expireLogin()
  await vi.runAllTimersAsync()
  expect(left).toEqual(['chat', 'files', 'notices'])
})

test('the platform ends no login of the mall, where that is the only one', () => {
  useMallLoginStore().login({ token: 'mall', time: 60 })
  expireLogin()
  expect(useMallLoginStore().isLogin).toBe(true)
  expect(seen.moves).toHaveLength(1)
})

test('the login page opens once, however often and late it is asked for', async () => {
  expect(requireLogin('meinfo/activityCenter/index')).toBe(false)
  expireLogin()
  await vi.advanceTimersByTimeAsync(5000)
  expect(requireLogin()).toBe(false)
  pages.push('login/agreement/agreement')
  expireLogin()
  expect(seen.moves).toHaveLength(1)
  expect(seen.moves[0]).toMatch('/login/login/login?pageTo=')
})

test('who comes back from the login page without a login is sent there by taps alone', async () => {
  expireLogin()
  await vi.advanceTimersByTimeAsync(5000)
  pages.pop()
  expireLogin()
  expect(seen.moves).toHaveLength(1)
  requireLogin()
  expect(seen.moves).toHaveLength(2)
})

test('a member passes', () => {
  logIn()
  expect(requireLogin()).toBe(true)
  expect(seen.moves).toEqual([])
})
