import { createPinia, setActivePinia } from 'pinia'
import { vi } from 'vitest'

const load = async () => ({
  platform: (await import('@/api')).api,
  mall: (await import('@/mall/api')).mall,
  ...(await import('@/api/renewals')),
  ...(await import('@/api/request')),
  ...(await import('@/composables/actions/useTask')),
  ...(await import('@/composables/forms/useSubmit')),
  ...(await import('@/composables/payment/mallPayable')),
  ...(await import('@/composables/payment/usePayment')),
  ...(await import('@/composables/unsaved/useUnsaved')),
  ...(await import('@/testing/lifecycle')),
})

/** One run of the app, with all that it knows. The next one finds what is stored, and nothing else. */
export let app: Awaited<ReturnType<typeof load>>

export async function startApp() {
  vi.clearAllTimers()
  vi.resetModules()
  setActivePinia(createPinia())
  app = await load()
}
