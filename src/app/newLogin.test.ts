import { expect, test, vi } from 'vitest'
import { useAppStore } from '@/store/app'
import { answer } from '@/testing/uni'
import { readStored } from '@/utils/storage'
import { pause } from '@/utils/time'
import { presentUser } from '@/utils/user'
import { logIn } from './newLogin'

vi.mock('@/platform/screen', () => ({ setBadge: () => {} }))
vi.mock('@/platform/files', () => ({ forgetFiles: async () => {} }))
vi.mock('@/platform/attribution', () => ({ reportRegistration: () => {} }))
vi.mock('./leaveChat', () => ({ leaveChat: async () => {} }))
vi.mock('./chat', () => ({ signInToChat: async () => {} }))

test.each([
  ['last', 20, 0],
  ['first', 0, 20],
])('the last login counts when the answer to an older one comes %s, and ends what the mall knew', async (_, older, newer) => {
  answer('Users/index', ({ data }: { data: { token: string } }) => ({ code: 200, message: '', result: { member_id: data.token } }))
  useAppStore().login({ token: 'of the buyer before', time: 60 })
  const enter = (token: string, ms: number) => logIn(() => pause(ms).then(() => ({ token })), '账号密码登录')
  await Promise.allSettled([enter('7', older), enter('8', newer)])
  expect([readStored('token'), presentUser().id]).toEqual(['8', '8'])
  expect(useAppStore().isLogin).toBe(false)
})
