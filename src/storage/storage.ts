import { memberKeys, phoneKeys, type Stored, type StoredKey, type StoredKeys } from './storedKeys'

/** What the phone had no room for, as JSON texts: it holds as long as the app runs. */
const unstored = new Map<string, string>()

/** What is stored under the key, if anything. */
export function readStored<Key extends StoredKey>(key: Key): Stored<Key> | undefined {
  try {
    const value = unstored.has(key) ? JSON.parse(unstored.get(key)!) : uni.getStorageSync(key)
    // The platforms answer an empty text for a key that isn't there.
    return value === '' ? undefined : value
  } catch {
    return undefined
  }
}

/** False when the value won't outlast this run. */
export function writeStored<Key extends StoredKey>(key: Key, value: Stored<Key>): boolean {
  const text = JSON.stringify(value)
  try {
    uni.setStorageSync(key, value)
    // A browser throws when it has no room; a phone stays silent.
    if (JSON.stringify(uni.getStorageSync(key)) !== text) throw new Error(`没有空间：${key}`)
    unstored.delete(key)
    return true
  } catch (error) {
    console.error('文件缓存保存失败', error)
    unstored.set(key, text)
    return false
  }
}

function remove(keys: string[]) {
  for (const key of keys) {
    unstored.delete(key)
    try {
      uni.removeStorageSync(key)
    } catch {
      // Nothing that a caller could do about it.
    }
  }
}

export const removeStored = (...keys: StoredKey[]) => remove(keys)

const stays = new Set<string>([...phoneKeys, ...memberKeys])

/** Leaves nothing of a login, nor anything that an older version of the app may have stored. */
export const forgetLogin = () =>
  // The framework keeps notes of its own.
  remove([...uni.getStorageInfoSync().keys, ...unstored.keys()].filter((key) => !/^(__|uni)/i.test(key) && !stays.has(key)))

type Things = Partial<StoredKeys>

function join(now: Things, before: Things = {}): Things {
  const both: Record<string, unknown> = { ...before, ...now }
  for (const key of memberKeys) {
    const [newer, older] = [now[key], before[key]]
    if (Array.isArray(newer) && Array.isArray(older)) both[key] = [...newer, ...older]
  }
  return both
}

function takeMembers(): Things {
  const stored = memberKeys.map((key) => [key, readStored(key)]).filter(([, value]) => value !== undefined)
  remove(memberKeys)
  return Object.fromEntries(stored)
}

/** Lets all that is the member's wait for them, where nobody else finds it. */
export function putAside(member: string) {
  const away = readStored('away')
  const own = takeMembers()
  if (Object.keys(own).length) writeStored('away', { ...away, [member]: join(own, away?.[member]) })
}

/** Gives the member back what waits for them. What a guest has entered joins it. */
export function giveBack(member: string) {
  const { [member]: before, ...others } = readStored('away') ?? {}
  if (!before) return
  const own = join(takeMembers(), before)
  writeStored('away', others)
  for (const key of Object.keys(own) as StoredKey[]) writeStored(key, own[key] as never)
}
