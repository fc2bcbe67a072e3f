import { defineStore } from 'pinia'
import { persistedRecord } from './persisted'

/** A located place; `loc` is GCJ-02. */
export interface LocatedPlace {
  province: string
  city: string
  district: string
  loc: { lng: number; lat: number }
}

export const useLocStore = defineStore('loc', () => {
  /** The last located place, null after a failed location. */
  const locMes = persistedRecord<LocatedPlace | null>('locMes', null)

  return { locMes }
})
