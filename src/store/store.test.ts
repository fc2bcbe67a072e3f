import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { answer, seen } from '@/testing/uni'
import { useLocStore } from './loc'
import { useMallLoginStore } from './mallLogin'
import { useOrderStore } from './order'
import { useStatusStore } from './status'
import { useUserStore } from './user'

const setBadge = vi.hoisted(() => vi.fn())
vi.mock('@/platform/screen', () => ({ setBadge }))
const chat = vi.hoisted(() => ({
  isReady: vi.fn(() => true),
  getTotalUnreadMessageCount: () => 4,
  /** What the platform itself has written. */
  getConversationList: async () => ({ data: { conversationList: [{ unreadCount: 1 }] } }),
  setMessageRead: async () => {},
}))
vi.mock('@/platform/chat', () => ({ chatClient: async () => chat }))

const restart = () => setActivePinia(createPinia())
beforeEach(restart)

test('what is persisted is stored at once and survives a restart', () => {
  expect(useStatusStore()).toMatchObject({ recruitId: 1, isOffice: false, isNet: false })
  expect(useUserStore()).toMatchObject({ isRealName: false, handler: {} })
  expect(useLocStore().locMes).toBeNull()

  useStatusStore().setRecruitId(2)
  useStatusStore().set_isOffice({ code: 200, message: '', result: { can_see_app: true, current_info: { eid: 7 } } })
  useUserStore().handler = { is_manager: 1 }
  expect(uni.getStorageSync('recruitId')).toBe(2)

  restart()
  expect(useStatusStore()).toMatchObject({ recruitId: 2, isOffice: 7 })
  expect(useUserStore().handler).toEqual({ is_manager: 1 })
})

test('a record stored as text by an older version is read', () => {
  uni.setStorageSync('locMes', '{"city":"济南市"}')
  expect(useLocStore().locMes).toEqual({ city: '济南市' })
})

test('an office that may not be seen is none, and its count stays', () => {
  const status = useStatusStore()
  status.officeNum = 4
  status.set_isOffice({ code: 200, message: '', result: { can_see_app: false } })
  expect(status).toMatchObject({ isOffice: false, officeNum: 4 })
})

test('an expired mall login is gone after a restart', () => {
  useMallLoginStore().login({ token: 'mall', time: 60 })
  restart()
  expect(useMallLoginStore().isLogin).toBe(true)
  useMallLoginStore().login({ token: 'mall', time: -1 })
  restart()
  expect(useMallLoginStore()).toMatchObject({ isLogin: false, token: '' })
})

test('unread messages are chats and notices, for members alone', async () => {
  const status = useStatusStore()
  await status.setImMesNum()
  expect(seen.requests).toHaveLength(0)

  uni.setStorageSync('token', 'a')
  answer('get_no_read_total', { code: 200, message: '', result: { pt_total: '2' } })
  await status.setImMesNum()
  expect(status).toMatchObject({ imMesNum: 3, mesNum: 5 })
  expect(setBadge).toHaveBeenLastCalledWith(5)

  chat.isReady.mockReturnValueOnce(false)
  await status.setImMesNum()
  expect(status).toMatchObject({ imMesNum: 0, mesNum: 2 })

  answer('get_no_read_total', { code: 0, message: '' })
  await status.setImMesNum()
  expect(status).toMatchObject({ imMesNum: 0, mesNum: 0 })
})

test('changes of the chats ask for the notices only while these are unknown', async () => {
  const status = useStatusStore()
  uni.setStorageSync('token', 'a')
  answer('get_no_read_total', { code: 0, message: '' })
  await Promise.all([status.setImMesNum(), status.recountChats()])
  expect(seen.requests).toHaveLength(1)

  answer('get_no_read_total', { code: 200, message: '', result: { pt_total: '2' } })
  await status.recountChats()
  await status.recountChats()
  expect(seen.requests).toHaveLength(2)
  expect(status.mesNum).toBe(5)
})

test('a count that comes after the logout is dropped', async () => {
  const status = useStatusStore()
  uni.setStorageSync('token', 'a')
  answer('get_no_read_total', () => {
    uni.removeStorageSync('token')
    return { code: 200, message: '', result: { pt_total: 2 } }
  })
  await status.setImMesNum()
  expect(status.mesNum).toBe(0)
})

test('the waiting entries are set, or asked for', async () => {
  const order = useOrderStore()
  answer('Users/wait', { code: 200, message: '', result: { total: 6 } })
  await order.getNum()
  expect(order.num).toBe(6)
  await order.getNum(0)
  expect(order.num).toBe(0)
  expect(seen.requests.map(({ data }) => data)).toMatchObject([{ page: 1, type: '0' }])
})
