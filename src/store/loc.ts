import { defineStore } from 'pinia'
import { ref } from 'vue'
import { persistedRecord } from './persisted'

export const useLocStore = defineStore('loc', () => {
  /** The last located place, null after a failed location. */
  const locMes = persistedRecord('locMes', null)
  /** The place was found in this run: distances count from here. */
  const isHere = ref(false)

  return { locMes, isHere }
})
