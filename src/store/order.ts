import { defineStore } from 'pinia'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { ofLogin } from './persisted'

/** The entries that wait for the member's handling. */
export const useOrderStore = defineStore('order', () => {
  const num = ofLogin(0)

  /** Takes the count, or asks the server for it. */
  async function getNum(count?: number) {
    num.value = count ?? readPage(await api.company.usersWait.post({ page: 1, type: '0' })).total ?? 0
  }

  return { num, getNum }
})
