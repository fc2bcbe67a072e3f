import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { LOGIN_ENDED, takeFailure } from '@/api/failure'
import { asked } from '@/screen/feedback'
import { becomeHost, topPage } from '@/screen/hosts'
import { useStatusStore } from '@/store/status'
import { answer, seen, settled } from '@/testing/uni'
import { askChat, signInToChat } from './chat'
import { hearMessages } from './chatEvents'
import { expireLogin, logins } from './session'

const handlers = vi.hoisted(() => new Map<string, Set<(event: { data: unknown }) => void>>())
const client = vi.hoisted(() => ({
  ready: true,
  synced: true,
  muted: false,
  login: vi.fn(async () => {}),
  destroy: vi.fn(() => Promise.reject(new Error('not signed in'))),
  isReady: () => client.ready,
  on: (event: string, handler: () => void) => handlers.set(event, (handlers.get(event) ?? new Set()).add(handler)),
  setMessageRead: async () => {},
  getTotalUnreadMessageCount: () => 7,
  getGroupList: async () => ({ data: { groupList: [], isSyncCompleted: client.synced } }),
  getMyProfile: vi.fn(async () => ({ code: 0, data: { nick: '老周' } })),
  getConversationList: async () => ({
    data: { conversationList: [{ messageRemindType: client.muted ? 'AcceptNotNotify' : 'AcceptAndNotify' }], isSyncCompleted: true },
  }),
}))
const showBanner = vi.hoisted(() => vi.fn())
vi.mock('@/platform/loadChat', () => ({ loadChat: async () => client }))
vi.mock('@/platform/push', () => ({ registerPush: async () => {}, stopPush: async () => ({}) }))
vi.mock('@/platform/files', () => ({ forgetFiles: async () => {} }))
vi.mock('@/platform/screen', () => ({ setBadge: () => {} }))
vi.mock('./banner', () => ({ showBanner }))

const raise = (event: string, data?: unknown) => handlers.get(event)!.forEach((handler) => handler({ data }))

async function signIn(UserID: string) {
  uni.setStorageSync('token', UserID)
  answer('member_im/get_sig', { code: 200, message: '', result: { UserID, sig: 's' } })
  await signInToChat()
}

beforeEach(async () => {
  setActivePinia(createPinia())
  showBanner.mockClear()
  Object.assign(client, { ready: true, synced: true, muted: false })
  await signIn('im_1')
  client.login.mockClear()
})

test('another member signs in once the one whose login expired has left', async () => {
  expireLogin()
  await signIn('im_2')
  expect(client.destroy.mock.invocationCallOrder[0]).toBeLessThan(client.login.mock.invocationCallOrder[0]!)
  expect(client.login).toHaveBeenLastCalledWith({ userID: 'im_2', userSig: 's' })
})

test('what a member has asked is not asked for the next one', async () => {
  client.synced = false
  raise('sdkStateNotReady')
  const profile = askChat((chat) => chat.getMyProfile()).catch(takeFailure)
  await settled()
  expireLogin()
  await signIn('im_2')
  client.synced = true
  expect(await profile).toMatchObject({ told: false })
  expect(client.getMyProfile).not.toHaveBeenCalled()
})

test.each(['ready', 'synced'])(
  'a page that asks before the client is %s waits for it, and signs in again what was signed out',
  async (state) => {
    Object.assign(client, { [state]: false })
    raise('sdkStateNotReady')
    const profile = askChat((chat) => chat.getMyProfile())
    await settled()
    expect(client.login).toHaveBeenCalledOnce()
    expect(client.getMyProfile).not.toHaveBeenCalled()
    Object.assign(client, { [state]: true })
    expect(await profile).toEqual({ nick: '老周' })
    client.getMyProfile.mockClear()
  },
)

test('the user hears what the service refuses, unless who asked shows it in its place', async () => {
  const refused = () => askChat(() => Promise.reject({ code: 10007 }))
  await refused().catch(takeFailure)
  await new Promise((resolve) => setTimeout(resolve))
  expect(seen.toasts).toEqual([])
  await refused().catch(() => {})
  await new Promise((resolve) => setTimeout(resolve))
  expect(seen.toasts).toEqual(['请求失败，请重试'])
})

const message = { from: 'im_7', flow: 'in', type: 'TIMTextElem', conversationID: 'C2Cim_7', nick: '老王', payload: { text: '在吗' } }

test.each([
  ['from a member', message, {}, 1],
  ['from the platform', { ...message, from: 'administrator' }, {}, 0],
  ['that nobody wrote', { ...message, type: 'TIMGroupTipElem' }, {}, 0],
  ['of the member on another device', { ...message, flow: 'out' }, {}, 0],
  ['in the open chat room', message, { imRoomId: 'C2Cim_7' }, 0],
  ['after the login has ended', message, { token: '' }, 0],
])('a message %s raises a banner or none', async (_, received, stored, banners) => {
  const hear = vi.fn()
  const stop = hearMessages(hear)
  Object.entries(stored).forEach(([key, value]) => uni.setStorageSync(key, value))
  raise('onMessageReceived', [received])
  await settled()
  stop()
  expect(hear).toHaveBeenCalledWith([received])
  expect(showBanner).toHaveBeenCalledTimes(banners)
})

test('a muted conversation raises no banner', async () => {
  client.muted = true
  raise('onMessageReceived', [message])
  await settled()
  expect(showBanner).not.toHaveBeenCalled()
})

test('chats count once the client is ready, though it has told their total before', async () => {
  answer('member_msg/get_no_read_total', { code: 200, message: '', result: { pt_total: 3, sy_total: 1 } })
  client.ready = false
  raise('onTotalUnreadMessageCountUpdated', 7)
  await settled()
  client.ready = true
  raise('sdkStateReady')
  await settled()
  expect(useStatusStore().mesNum).toBe(11)
})

test('a member who signed in elsewhere is told once and logged out', async () => {
  raise('kickedOut', { type: 'multipleDevice' })
  await settled()
  expect(seen.modals).toEqual(['当前账号在其他设备登录，如果不是本人操作，请及时修改密码'])
  expect(uni.getStorageSync('token')).toBe('')
})

test('a login that another device has ended never comes back by itself, and its notice goes with the next one', async () => {
  const leave = becomeHost(topPage())
  raise('sdkStateNotReady')
  raise('kickedOut', { type: 'multipleDevice' })
  await expect(askChat((chat) => chat.getGroupList())).rejects.toMatchObject({ code: LOGIN_ENDED })
  expect(client.login).not.toHaveBeenCalled()
  expireLogin()
  logins.value++
  await signIn('im_2')
  await settled()
  expect(client.login).toHaveBeenCalledOnce()
  expect(asked.map(({ open }) => open)).toEqual([false])
  expect(uni.getStorageSync('token')).toBe('im_2')
  leave()
})
