import { expect, test, vi } from 'vitest'
import { readStored } from '@/storage/storage'
import { presentUser } from '@/storage/user'
import { useMallLoginStore } from '@/store/mallLogin'
import { answer, seen, settled } from '@/testing/uni'
import { pause } from '@/utils/time'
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
  useMallLoginStore().login({ token: 'of the buyer before', time: 60 })
  const enter = (token: string, ms: number) => logIn(() => pause(ms).then(() => ({ token })), '账号密码登录')
  await Promise.allSettled([enter('7', older), enter('8', newer)])
  expect([readStored('token'), presentUser().id]).toEqual(['8', '8'])
  expect(useMallLoginStore().isLogin).toBe(false)
})

test('all that a login sets off waits for what its page asks first', async () => {
  answer('Users/index', { code: 200, message: '', result: { member_id: 7 } })
  let know = () => {}
  const known = new Promise<void>((resolve) => (know = resolve))
  const sent = () => seen.requests.map(({ url }) => url).filter((url) => /mobile/.test(url)).length
  await logIn(
    async () => ({ token: '7' }),
    '账号密码登录',
    () => known,
  )
  await settled()
  const before = sent()
  know()
  await settled()
  expect([before, sent() > 4]).toEqual([1, true])
})
