import dayjs from 'dayjs'
import { readStored, writeStored } from '@/storage/storage'

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** The day on which the mall last offered its coupons. */
    couponsShown: string
  }
}

const today = () => dayjs().format('YYYY-MM-DD')

export const seenToday = () => readStored('couponsShown') === today()
export const sawToday = () => void writeStored('couponsShown', today())
