import { beforeEach, expect, test, vi } from 'vitest'

beforeEach(() => void vi.useFakeTimers())

/** The app's modules as they are after a start, and the service, which goes on. */
async function start(noticesOf = '') {
  vi.resetModules()
  const { registerPush } = await import('@/platform/push')
  const { endNotices } = await import('./leaveChat')
  const { service } = await import('@/testing/pushService')
  return { registerPush, endNotices, service: Object.assign(service, { noticesOf }) }
}

const MINUTE = 60_000

test('the notices of who leaves without a network end when there is one, also after a new start', async () => {
  const { registerPush, endNotices, service } = await start()
  await registerPush('im_7')
  service.isOffline = true
  endNotices()
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(service.noticesOf).toBe('im_7')

  const next = await start('im_7')
  next.service.isOffline = true
  next.endNotices()
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(next.service.noticesOf).toBe('im_7')
  next.service.isOffline = false
  await vi.advanceTimersByTimeAsync(2 * MINUTE)
  expect(next.service.noticesOf).toBe('')
})

test("who logs in gets their own notices, though the end of the last member's has failed", async () => {
  const { registerPush, endNotices, service } = await start()
  await registerPush('im_7')
  service.isOffline = true
  endNotices()
  await vi.advanceTimersByTimeAsync(1000)
  service.isOffline = false
  uni.setStorageSync('token', 'b')
  registerPush('im_8')
  await vi.advanceTimersByTimeAsync(5 * MINUTE)
  expect(service.noticesOf).toBe('im_8')
})
