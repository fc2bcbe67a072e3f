/** What is stored under the key: '' when there is nothing, null when reading fails. */
export function readStored<T = string>(key: string): T | '' | null {
  try {
    return uni.getStorageSync(key)
  } catch {
    return null
  }
}

/** False when the storage can't take the value; the caller goes on. */
export function writeStored(key: string, value: unknown): boolean {
  try {
    uni.setStorageSync(key, value)
    return true
  } catch (error) {
    console.error('文件缓存保存失败', error)
    return false
  }
}

export function removeStored(...keys: string[]) {
  for (const key of keys) {
    try {
      uni.removeStorageSync(key)
    } catch {
      // Nothing that a caller could do about it.
    }
  }
}
