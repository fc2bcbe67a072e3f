import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { useStatusStore } from '@/store/status'
import { seen } from '@/testing/uni'
import { findNetwork } from './network'

const network = vi.hoisted(() => ({ found: false }))
vi.mock('@/platform/network', () => ({ hasNetwork: async () => network.found, onNetworkChange: () => {} }))

test('a start without a network says so once, and goes on when there is one', async () => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  const start = findNetwork()
  await vi.advanceTimersByTimeAsync(14_000)
  expect(seen.modals).toHaveLength(0)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(seen.modals).toHaveLength(1)
  expect(useStatusStore().isNet).toBe(false)
  network.found = true
  await vi.advanceTimersByTimeAsync(500)
  await start
  expect(useStatusStore().isNet).toBe(true)
  vi.useRealTimers()
})
