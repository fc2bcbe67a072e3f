import { defineStore } from 'pinia'
import { api } from '@/api'
import type { MemberRoles } from '@/api/types/identity'
import { persisted, persistedRecord } from './persisted'

type ServiceRoles = Partial<MemberRoles>

declare module '@/utils/storedKeys' {
  interface StoredKeys {
    handler: ServiceRoles
  }
}

export const useUserStore = defineStore('user', () => {
  const isRealName = persisted('isRealName', false)
  const handler = persistedRecord('handler', {})

  async function loadHandler() {
    const { result } = await api.me.is_handler.post({})
    if (result) handler.value = result
  }

  return { isRealName, handler, loadHandler }
})
