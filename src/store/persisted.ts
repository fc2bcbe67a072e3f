import { customRef, type Ref } from 'vue'
import { readStored, writeStored } from '@/storage/storage'
import type { Stored, StoredKey } from '@/storage/storedKeys'

/** A ref that starts with what is stored under `key` and stores every new value at once. */
export function persisted<Key extends StoredKey>(key: Key, fallback: Stored<Key>): Ref<Stored<Key>> {
  let value = readStored(key) ?? fallback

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
export function persistedRecord<Key extends StoredKey>(key: Key, fallback: Stored<Key>): Ref<Stored<Key>> {
  const stored: unknown = readStored(key)
  if (typeof stored === 'string') {
    try {
      writeStored(key, JSON.parse(stored))
    } catch {
      // A plain text stays what it is.
    }
  }
  return persisted(key, fallback)
}
