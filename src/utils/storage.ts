import { phoneKeys, type Stored, type StoredKey } from './storedKeys'

/** What is stored under the key, if anything. */
export function readStored<Key extends StoredKey>(key: Key): Stored<Key> | undefined {
  try {
    const value = uni.getStorageSync(key)
    // The platforms answer an empty text for a key that isn't there.
    return value === '' ? undefined : value
  } catch {
    return undefined
  }
}

/** False when the storage can't take the value; the caller goes on. */
export function writeStored<Key extends StoredKey>(key: Key, value: Stored<Key>): boolean {
  try {
    uni.setStorageSync(key, value)
    return true
  } catch (error) {
    console.error('文件缓存保存失败', error)
    return false
  }
}

function remove(keys: string[]) {
  for (const key of keys) {
    try {
      uni.removeStorageSync(key)
    } catch {
      // Nothing that a caller could do about it.
    }
  }
}

export const removeStored = (...keys: StoredKey[]) => remove(keys)

const isPhones = (key: string) =>
  // The framework keeps notes of its own.
  /^(__|uni)/i.test(key) || phoneKeys.includes(key as StoredKey)

/** Leaves nothing of the member, nor anything that an older version of the app may have stored. */
export const forgetMember = () => remove(uni.getStorageInfoSync().keys.filter((key) => !isPhones(key)))
