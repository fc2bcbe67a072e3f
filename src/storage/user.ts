import { shallowRef } from 'vue'
import { forgetAbsent, forgetLogin, giveBack, keepFor, putAside, readStored, removeStored, storedMember, writeStored } from './storage'

interface User {
  /** The member's; empty for a guest. */
  id: string
  isLoggedIn: boolean
  /** What they have typed and not sent, by what it is for. The phone keeps it: no numbers of papers and cards. */
  typed: Map<string, unknown>
  /** As this run has last found or left it on the phone, in JSON. */
  kept: Map<string, string>
  /** The same as long as the app runs, for what the phone can't or must not keep. */
  begun: Map<string, unknown>
}

const newUser = (id = ''): User => ({
  id,
  isLoggedIn: id !== '',
  typed: new Map(),
  kept: new Map(),
  begun: new Map(),
})

const present = shallowRef<User>()
/** The members of this run. */
const members = new Map<string, User>()
/** How many logins have ended in this run. */
let ended = 0

/** What is there already is newer. */
function addTo<Thing>(things: Map<string, Thing>, more: Iterable<[string, Thing]>) {
  for (const [key, value] of more) if (!things.has(key)) things.set(key, value)
}

const inJson = (things: Iterable<[string, unknown]>) => new Map([...things].map(([key, value]) => [key, JSON.stringify(value)]))

/** The user finds what they have typed in an earlier run. */
function takePlace(user: User) {
  present.value = user
  keepFor(user.id)
  const typed = Object.entries(readStored('typed') ?? {})
  addTo(user.typed, typed)
  user.kept = inJson(typed)
}

/** The system may end the app while another one is on top: what was typed waits on the phone. Other tabs of a browser keep theirs. */
export function keepTyped() {
  const user = presentUser()
  const typed = { ...readStored('typed') }
  const now = inJson(user.typed)
  for (const name of [...user.kept.keys(), ...now.keys()]) {
    if (now.get(name) === user.kept.get(name)) continue
    if (now.has(name)) typed[name] = user.typed.get(name)
    else delete typed[name]
  }
  user.kept = now
  if (Object.keys(typed).length) writeStored('typed', typed)
  else removeStored('typed')
}

/** Who uses the app. When the server has ended a login its member is still here, after a logout a guest is. */
export function presentUser() {
  if (!present.value) {
    forgetAbsent()
    const user = newUser(storedMember())
    if (user.id) members.set(user.id, user)
    takePlace(user)
  }
  return present.value!
}

/** Notes whose something is; the answer tells later whether another member uses the app now. */
export function noteOwner() {
  const owner = presentUser()
  return () => owner !== presentUser() && Boolean(presentUser().id)
}

/** Notes the login; the answer tells later whether it has ended since. */
export function noteLogin() {
  const before = ended
  return () => ended !== before
}

/** Another tab of the browser has logged in somebody else, or logged out. */
export function isReplaced() {
  const { id, isLoggedIn } = presentUser()
  return storedMember() !== (isLoggedIn ? id : '')
}

/** A member has logged in, and finds what is theirs. What a guest has begun becomes theirs, too. */
export function welcomeMember(id: string | number) {
  const member = members.get(String(id))
  let user = presentUser()
  if (user.id) {
    putAside(user.id)
    user = member ?? newUser(String(id))
  } else {
    user.id = String(id)
    addTo(user.typed, member?.typed ?? [])
    addTo(user.begun, member?.begun ?? [])
  }
  members.set(user.id, user)
  user.isLoggedIn = true
  writeStored('member_id', id)
  giveBack(user.id)
  takePlace(user)
}

/** The login has ended. */
export function dismissMember() {
  const user = presentUser()
  if (user.isLoggedIn) {
    ended++
    keepTyped()
    putAside(user.id)
    user.isLoggedIn = false
  }
  forgetLogin()
}

/** The member has left. */
export const becomeGuest = () => takePlace(newUser())
