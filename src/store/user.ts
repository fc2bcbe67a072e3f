import { defineStore } from 'pinia'
import { api } from '@/api'
import type { MemberRoles } from '@/api/types/identity'
import { persisted, persistedRecord } from './persisted'

type ServiceRoles = Partial<MemberRoles>

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    handler: ServiceRoles
  }
}

export const useUserStore = defineStore('user', () => {
  const isRealName = persisted('isRealName', false)
  const handler = persistedRecord('handler', {})

  /** Takes the service roles, or asks the server for them. */
  async function getHandler(roles?: ServiceRoles) {
    const known = roles ?? (await api.me.is_handler.post({})).result
    if (known) handler.value = known
  }

  return { isRealName, handler, getHandler }
})
