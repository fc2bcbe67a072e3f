/** How a call to the device ended. A user's no is an answer, not an error. */
export type Outcome<Value = void> = Done<Value> | Undone

interface Done<Value> {
  state: 'done'
  value: Value
}

interface Undone {
  /** "refused": the permission is missing; "unavailable": this device or build can't do it. */
  state: 'cancelled' | 'refused' | 'unavailable' | 'failed'
  reason?: string
  /** The platform's own error number. */
  code?: number | string
}

export const done = <Value>(value: Value): Done<Value> => ({ state: 'done', value })

export const unavailable: Undone = { state: 'unavailable' }

const undoneStates: [wording: RegExp, state: Undone['state']][] = [
  // Of who leaves the camera without a picture Android says this, and of who films nothing no word.
  [/cancel|取消|resultCode is wrong|^choose\w+:fail$/i, 'cancelled'],
  [/auth deny|denied|permission|权限|授权/i, 'refused'],
  [/not support|not found|不支持|未安装/i, 'unavailable'],
]

/** What the platforms throw differs; the words in it are all that they share. */
function undone(error: unknown): Undone {
  const { errMsg, message, code } = (error ?? {}) as { errMsg?: string; message?: string; code?: number | string }
  const reason = errMsg ?? message ?? String(error ?? '')
  const state = undoneStates.find(([wording]) => wording.test(reason))?.[1] ?? 'failed'
  return { state, reason, code }
}

/** Runs a call that throws or rejects when it can't, or when the user won't. */
export async function attempt<Value>(call: () => Value | PromiseLike<Value>): Promise<Outcome<Awaited<Value>>> {
  try {
    return done(await call())
  } catch (error) {
    return undone(error)
  }
}

/** For native calls that may never call back. */
export function within<Value>(ms: number, call: Promise<Value>): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timeout')), ms)
  })
  return Promise.race([call, end]).finally(() => clearTimeout(timer))
}
