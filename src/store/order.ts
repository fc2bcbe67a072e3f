import { defineStore } from 'pinia'
import { ref } from 'vue'
import { api } from '@/api'

/** The entries that wait for the member's handling. */
export const useOrderStore = defineStore('order', () => {
  const num = ref(0)

  /** Takes the count, or asks the server for it. */
  async function getNum(count?: number) {
    num.value = count ?? (await api.company.usersWait.post({ page: 1, type: '0' })).result.total
  }

  return { num, getNum }
})
