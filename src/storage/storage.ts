import { memberKeys, phoneKeys, type Stored, type StoredKey, type StoredKeys } from './storedKeys'

/** What the phone had no room for, as JSON texts: it holds as long as the app runs. */
const unstored = new Map<string, string>()

function read<Key extends StoredKey>(key: Key): Stored<Key> | undefined {
  try {
    const value = unstored.has(key) ? JSON.parse(unstored.get(key)!) : uni.getStorageSync(key)
    // The platforms answer an empty text for a key that isn't there.
    return value === '' ? undefined : value
  } catch {
    return undefined
  }
}

/** Nothing takes the place of what was there. */
function write<Key extends StoredKey>(key: Key, value: Stored<Key> | undefined): boolean {
  if (value === undefined) return (remove([key]), true)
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

type Things = Partial<StoredKeys>

/** Whose things this run reads and writes; nobody's for a guest. */
let owner = ''

export const keepFor = (member: string) => void (owner = member)

/** The member whose login is stored, whoever has begun it; empty without one. */
export const storedMember = () => String(read('member_id') ?? '')

/** The server may have ended the login of the member who is here, or another tab of the browser have begun somebody else's. */
const isAside = (key: StoredKey) => owner !== '' && memberKeys.includes(key) && owner !== storedMember()

const thingsOf = (member: string): Things => read('away')?.[member] ?? {}

const wait = (member: string, things: Things) =>
  write('away', { ...read('away'), [member]: { ...thingsOf(member), ...things, since: Date.now() } })

/** What is stored under the key, if anything. */
export const readStored = <Key extends StoredKey>(key: Key): Stored<Key> | undefined => (isAside(key) ? thingsOf(owner)[key] : read(key))

/** False when the value won't outlast this run. */
export const writeStored = <Key extends StoredKey>(key: Key, value: Stored<Key> | undefined): boolean =>
  isAside(key) ? wait(owner, { [key]: value }) : write(key, value)

export function removeStored(...keys: StoredKey[]) {
  for (const key of keys) {
    if (isAside(key)) wait(owner, { [key]: undefined })
    else remove([key])
  }
}

const stays = new Set<string>([...phoneKeys, ...memberKeys])

/** Leaves nothing of a login, nor anything that an older version of the app may have stored. */
export const forgetLogin = () =>
  // The framework keeps notes of its own.
  remove([...uni.getStorageInfoSync().keys, ...unstored.keys()].filter((key) => !/^(__|uni)/i.test(key) && !stays.has(key)))

/** Older versions of the app left members' chats on the phone, also of those who have logged out. */
export const forgetOldChats = () => remove(uni.getStorageInfoSync().keys.filter((key) => key.startsWith('TIM_')))

function join(now: Things, before: Things): Things {
  const both: Record<string, unknown> = { ...before, ...now }
  for (const key of memberKeys) {
    const [newer, older] = [now[key], before[key]]
    if (Array.isArray(newer) && Array.isArray(older)) both[key] = [...newer, ...older]
  }
  if (before.typed) both.typed = { ...before.typed, ...now.typed }
  return both
}

function takeMembers(): Things {
  const stored = memberKeys.map((key) => [key, read(key)]).filter(([, value]) => value !== undefined)
  remove(memberKeys)
  return Object.fromEntries(stored)
}

/** Lets all that is the member's wait for them, where nobody else finds it. */
export function putAside(member: string) {
  if (member !== storedMember()) return
  const own = takeMembers()
  if (Object.keys(own).length) wait(member, join(own, thingsOf(member)))
}

/** Gives the member back what waits for them. What a guest has entered joins it. */
export function giveBack(member: string) {
  const { [member]: before, ...others } = read('away') ?? {}
  if (!before) return
  const { since: _, ...things } = before
  const own = join(takeMembers(), things)
  write('away', others)
  for (const key of Object.keys(own) as StoredKey[]) write(key, own[key] as never)
}

const LONGEST_MS = 30 * 24 * 60 * 60 * 1000

/** What has waited for that long waits for nobody any more. */
export function forgetAbsent() {
  const away = read('away')
  if (!away) return
  const now = Date.now()
  const dated = Object.entries(away).map(([member, things]) => [member, { since: now, ...things }] as const)
  write('away', Object.fromEntries(dated.filter(([, { since }]) => now - since < LONGEST_MS)))
}
