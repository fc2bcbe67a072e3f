import { defineStore } from 'pinia'
import { computed } from 'vue'
import { persisted, persistedRecord } from './persisted'

/** The member's record in the mall. */
export interface MallUser {
  uid?: number
  nickname?: string
  avatar?: string
  phone?: string
}

/** Where the member works. */
interface ShopStaff {
  store_id?: number
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    USER_INFO: MallUser
    /** For whom each buyer worked last, by their `uid`: 0 for a store, 1 for the whole mall. */
    sides: Record<number, 0 | 1 | undefined>
    storeStaffInfo: ShopStaff
  }
}

/** The mall login. It comes with the platform's login, and may end before it. */
export const useMallLoginStore = defineStore('app', () => {
  const token = persisted('mallToken', '')
  const expires = persisted('mallTokenExpires', 0)
  const uid = persisted('UID', 0)
  const userInfo = persistedRecord('USER_INFO', {})
  const sides = persisted('sides', {})
  const storeStaffInfo = persistedRecord('storeStaffInfo', {})

  const isLogin = computed(() => token.value !== '')
  /** Unknown until the member has worked on this phone. */
  const storeNum = computed({
    get: (): 0 | 1 | undefined => sides.value[uid.value],
    set: (side) => (sides.value = { ...sides.value, [uid.value]: side }),
  })

  /** `time` is how many seconds the token lives. */
  function login(mall: { token: string; time: number }) {
    token.value = mall.token
    expires.value = Date.now() + mall.time * 1000
  }

  function logout() {
    token.value = ''
    expires.value = 0
    uid.value = 0
    userInfo.value = {}
    storeStaffInfo.value = {}
  }

  if (token.value && expires.value <= Date.now()) logout()

  return { token, expires, uid, userInfo, storeNum, storeStaffInfo, isLogin, login, logout }
})
