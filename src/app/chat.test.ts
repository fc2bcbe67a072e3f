import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { answer, seen, settled } from '@/testing/uni'
import { signInToChat } from './chat'

const handlers = vi.hoisted(() => new Map<string, ((event: { data: unknown }) => void)[]>())
const client = vi.hoisted(() => ({
  login: vi.fn(async () => {}),
  logout: vi.fn(() => Promise.reject(new Error('not signed in'))),
  on: (event: string, handler: () => void) => handlers.set(event, [...(handlers.get(event) ?? []), handler]),
  getTotalUnreadMessageCount: () => 0,
}))
const showBanner = vi.hoisted(() => vi.fn())
vi.mock('@/platform/chat', () => ({ chatClient: async () => client }))
vi.mock('@/platform/push', () => ({ registerPush: async () => {} }))
vi.mock('@/platform/screen', () => ({ setBadge: () => {} }))
vi.mock('./banner', () => ({ showBanner }))

const raise = (event: string, data: unknown) => handlers.get(event)!.forEach((handler) => handler({ data }))

async function signIn(UserID: string) {
  uni.setStorageSync('token', UserID)
  answer('member_im/get_sig', { code: 200, message: '', result: { UserID, sig: 's' } })
  await signInToChat()
}

beforeEach(async () => {
  setActivePinia(createPinia())
  showBanner.mockClear()
  await signIn('im_1')
})

test('another member signs in after the one whose login expired', async () => {
  await signIn('im_2')
  expect(client.logout).toHaveBeenCalledOnce()
  expect(client.login).toHaveBeenLastCalledWith({ userID: 'im_2', userSig: 's' })
})

const message = { from: 'im_7', conversationID: 'C2Cim_7', nick: '老王', payload: { text: '在吗' } }

test.each([
  ['from a member', message, {}, 1],
  ['from the platform', { ...message, from: 'administrator' }, {}, 0],
  ['in the open chat room', message, { imRoomId: 'C2Cim_7' }, 0],
  ['after the login has ended', message, { token: '' }, 0],
])('a message %s raises a banner or none', (_, received, stored, banners) => {
  Object.entries(stored).forEach(([key, value]) => uni.setStorageSync(key, value))
  raise('onMessageReceived', [received])
  expect(showBanner).toHaveBeenCalledTimes(banners)
})

test('a member who signed in elsewhere is told once and logged out', async () => {
  raise('kickedOut', { type: 'multipleDevice' })
  await settled()
  expect(seen.modals).toEqual(['当前账号在其他设备登录，如果不是本人操作，请及时修改密码'])
  expect(uni.getStorageSync('token')).toBe('')
})
