import { createPinia, setActivePinia } from 'pinia'
import { beforeEach } from 'vitest'
import '@/features'
import { clearHooks } from './lifecycle'
import { installUni } from './uni'

beforeEach(() => {
  clearHooks()
  installUni()
  setActivePinia(createPinia())
})
