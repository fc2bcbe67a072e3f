import { expect, test, vi } from 'vitest'
import { presentUser, welcomeMember } from '@/storage/user'
import { useMallLoginStore } from '@/store/mallLogin'
import { answer } from '@/testing/uni'
import { nowSeconds } from '@/utils/time'
import { enterMall } from './useMallEntry'

vi.mock('@/platform/screen', () => ({ setBadge: () => {} }))
vi.mock('@/platform/files', () => ({ forgetFiles: async () => {} }))

async function enterAs(uid: number) {
  answer('user/record', { status: 200, data: { uid } })
  await enterMall(async () => ({ code: 200, message: '', result: { token: `login of ${uid}`, expires_time: nowSeconds() + 60 } }))
}

test('two buyers who use the mall alone each find what they have typed', async () => {
  presentUser().typed.set('as a guest', '送到东门')
  await enterAs(7)
  presentUser().typed.set('review', '很好用')
  await enterAs(8)
  expect(useMallLoginStore().uid).toBe(8)
  expect(presentUser().typed.size).toBe(0)
  await enterAs(7)
  expect([...presentUser().typed.values()]).toEqual(['送到东门', '很好用'])
})

test('a login whose buyer could not be found is none', async () => {
  answer('user/record', { status: 500 })
  const login = { token: 'a', expires_time: nowSeconds() + 60 }
  await expect(enterMall(async () => ({ code: 200, message: '', result: login }))).rejects.toThrow()
  expect(useMallLoginStore().isLogin).toBe(false)
})

test('who is logged in at the platform stays the same there', async () => {
  welcomeMember(3)
  uni.setStorageSync('token', 'a')
  const member = presentUser()
  await enterAs(8)
  expect(presentUser()).toBe(member)
  expect(useMallLoginStore().uid).toBe(8)
})
