import { shallowRef } from 'vue'
import { forgetLogin, giveBack, putAside, readStored, removeStored, writeStored } from './storage'

interface User {
  /** The member's; empty for a guest. */
  id: string
  /** What they have typed and not sent, by what it is for. The phone keeps it: no numbers of papers and cards. */
  typed: Map<string, unknown>
  /** The same as long as the app runs, for what the phone can't or must not keep. */
  begun: Map<string, unknown>
  /** What is on its way to the server, by what it is for: resolves to whether it has succeeded. */
  sending: Map<string, Promise<boolean>>
}

const newUser = (id = ''): User => ({ id, typed: new Map(), begun: new Map(), sending: new Map() })

const present = shallowRef<User>()
/** The members of this run. */
const members = new Map<string, User>()

/** What is there already is newer. */
function addTo(things: Map<string, unknown>, more: Iterable<[string, unknown]>) {
  for (const [key, value] of more) if (!things.has(key)) things.set(key, value)
}

/** What was typed in an earlier run. */
const recallTyped = ({ typed }: User) => addTo(typed, Object.entries(readStored('typed') ?? {}))

/** The system may end the app while another one is on top: what was typed waits on the phone. */
export function keepTyped() {
  const { typed } = presentUser()
  if (typed.size) writeStored('typed', Object.fromEntries(typed))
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
    addTo(user.typed, member?.typed ?? [])
    addTo(user.begun, member?.begun ?? [])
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
