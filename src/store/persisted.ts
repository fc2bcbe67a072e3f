import { customRef, type Ref } from 'vue'
import { readStored, writeStored } from '@/utils/storage'

/** A ref that starts with what is stored under `key` and stores every new value at once. */
export function persisted<T>(key: string, fallback: T): Ref<T> {
  let value = (readStored<T>(key) || fallback) as T

  return customRef((track, trigger) => ({
    get() {
      track()
      return value
    },
    set(next) {
      value = next
      writeStored(key, next)
      trigger()
    },
  }))
}

/** Like `persisted`, for records that older versions of the app stored as JSON text. */
export function persistedRecord<T extends object | null>(key: string, fallback: T): Ref<T> {
  const stored = readStored(key)
  if (typeof stored === 'string' && stored) {
    try {
      writeStored(key, JSON.parse(stored))
    } catch {
      // A plain text stays what it is.
    }
  }
  return persisted(key, fallback)
}
