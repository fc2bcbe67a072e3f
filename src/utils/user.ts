import { shallowRef } from 'vue'
import { forgetLogin, giveBack, putAside, readStored, removeStored, writeStored } from './storage'

interface User {
  /** The member's; empty for a guest. */
  id: string
  /** What they have typed and not sent, by what it is for. No numbers of papers and cards. */
  typed: Map<string, unknown>
}

const newUser = (id = ''): User => ({ id, typed: new Map() })

const present = shallowRef<User>()
/** The members of this run. */
const members = new Map<string, User>()

/** What was typed in an earlier run. */
function recallTyped({ typed }: User) {
  for (const [key, value] of Object.entries(readStored('typed') ?? {})) if (!typed.has(key)) typed.set(key, value)
}

/** The system may end the app while another one is on top: what was typed waits on the phone. */
export function keepTyped() {
  // Some forms only say that there is something.
  const contents = [...presentUser().typed].filter(([, value]) => value !== true)
  if (contents.length) writeStored('typed', Object.fromEntries(contents))
  else removeStored('typed')
}

/** Who uses the app. When the server has ended a login its member is still here, after a logout a guest is. */
export function presentUser() {
  if (!present.value) {
    present.value = newUser(String(readStored('member_id') ?? ''))
    if (present.value.id) members.set(present.value.id, present.value)
    recallTyped(present.value)
  }
  return present.value
}

/** Notes whose something is; the answer tells later whether another member uses the app now. */
export function noteOwner() {
  const owner = presentUser()
  return () => owner !== presentUser() && Boolean(presentUser().id)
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
    member?.typed.forEach((value, key) => user.typed.has(key) || user.typed.set(key, value))
  }
  members.set(user.id, user)
  present.value = user
  writeStored('member_id', id)
  giveBack(user.id)
  recallTyped(user)
}

/** The login has ended. */
export function dismissMember() {
  const { id } = presentUser()
  if (id) putAside(id)
  forgetLogin()
}

/** The member has left. */
export const becomeGuest = () => void (present.value = newUser())
