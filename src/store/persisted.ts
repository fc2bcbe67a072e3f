import { customRef, shallowRef, type Ref } from 'vue'
import { readStored, writeStored } from '@/storage/storage'
import { phoneKeys, type Stored, type StoredKey } from '@/storage/storedKeys'

/** What puts the refs back that go with the login. */
const ends = new Set<() => void>()

/** A ref that goes with the login: whoever logs in next finds the first value. */
export function ofLogin<Value>(first: Value): Ref<Value> {
  const value = shallowRef(first)
  ends.add(() => (value.value = first))
  return value
}

/** Leaves nothing of the member in any store. */
export const forgetInStores = () => ends.forEach((end) => end())

/**
 * A ref that starts with what is stored under `key` and stores every new value at once. What isn't the phone's own goes
 * with the login.
 */
export function persisted<Key extends StoredKey>(key: Key, fallback: Stored<Key>): Ref<Stored<Key>> {
  let value = readStored(key) ?? fallback

  const stored = customRef((track, trigger) => ({
    get() {
      track()
      return value
    },
    set(next: Stored<Key>) {
      value = next
      writeStored(key, next)
      trigger()
    },
  }))
  if (!phoneKeys.includes(key)) ends.add(() => (stored.value = fallback))
  return stored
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
