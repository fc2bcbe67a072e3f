import { defineStore } from 'pinia'
import { persistedRecord } from './persisted'

export const useLocStore = defineStore('loc', () => {
  /** The last located place, null after a failed location. */
  const locMes = persistedRecord('locMes', null)

  return { locMes }
})
