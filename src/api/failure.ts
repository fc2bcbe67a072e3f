import type { App } from 'vue'
import { toast } from '@/screen/feedback'
import { noteLogin } from '@/storage/user'
import type { Loose } from './endpoint'

/** What the user reads when a server has no words of its own. */
export const FAILED = '请求失败，请重试'

/** How a call ends that did not succeed. `code` is 0 when no answer came, or none that can be read. */
export class ApiFailure extends Error {
  override name = 'ApiFailure'
  /** How the user is told. */
  tell?: () => unknown

  constructor(
    readonly code: number,
    message: string,
    readonly result: Loose = null,
    /** The user hears of it, unless a caller takes that over. */
    public told = true,
    /** What was asked for may have been done: no answer came, or none of the server's own. */
    readonly unclear = code === 0,
  ) {
    super(message)
  }
}

/** From this HTTP status on something has gone wrong on the way, whatever the body says: what was asked for may have been done. */
export const SERVER_TROUBLE = 500

/** The login has ended, or there was none. */
export const LOGIN_ENDED = 215

/** The same of the mall's login, which can end by itself. */
export const MALL_LOGIN_ENDED = 410000

/** Nobody is here any more who may read the answer. */
export const LOGIN_CHANGED = -1

export const comesTooLate = () => new ApiFailure(LOGIN_CHANGED, '', null, false)

/**
 * Fails for an answer to a login that has gone since. What a guest was told counts for a member, too, unless it
 * was that they have to log in.
 */
export function refuseLate(sentToken: string, token: string, hasEnded: boolean) {
  if (token === sentToken || (token ? !sentToken && !hasEnded : hasEnded)) return
  throw comesTooLate()
}

/** The same for what no answer's token tells: files that are sent and fetched. `drop` gets what has come all the same. */
export async function whileLoggedIn<Result>(work: () => Promise<Result>, drop: (late: Result) => unknown = () => {}) {
  const hasEnded = noteLogin()
  const result = await work()
  if (!hasEnded()) return result
  drop(result)
  throw comesTooLate()
}

export const isLoginMissing = (code?: number) => code === LOGIN_ENDED || code === MALL_LOGIN_ENDED

/** The server has understood the call, and says no. */
export const isRefusal = (error: unknown): error is ApiFailure =>
  error instanceof ApiFailure && !error.unclear && error.code > 0 && !isLoginMissing(error.code)

/** What was asked for may have been done. */
export const isUnclear = (error: unknown): error is ApiFailure => error instanceof ApiFailure && error.unclear

/**
 * Tells the user of a failure once its callers have heard of it: one that shows it in its own place,
 * or keeps quiet about it, takes it first.
 */
export function tellUnlessTaken(failure: ApiFailure, tell: () => void) {
  failure.tell = tell
  if (failure.told) tellAfterAll(failure)
  return failure
}

/** The same by a notice: `throw inPassing(new ApiFailure(…))`. */
export const inPassing = (failure: ApiFailure) => tellUnlessTaken(failure, () => toast(failure.message))

/** For who has taken it, and found no better way out. */
export function tellAfterAll(failure: ApiFailure) {
  failure.told = true
  setTimeout(() => {
    if (!failure.told) return
    failure.tell?.()
    failure.tell = undefined
  })
}

/** Tells of a failure that the request layer keeps quiet about. What is no failure of a call is a fault, and goes on. */
export function tellIfQuiet(error: unknown, tell: (notice: string) => void) {
  if (!(error instanceof ApiFailure)) throw error
  if (!error.told) tell(error.message)
}

/** For callers that show a failure themselves. What is no failure of a call is a fault, and goes on. */
export function takeFailure(error: unknown): ApiFailure {
  if (!(error instanceof ApiFailure)) throw error
  error.told = false
  return error
}

/** For what shows how its load went: an answer that it can't read has failed too, and is still reported as a fault. */
export function takeAnyFailure(error: unknown): ApiFailure {
  if (error instanceof ApiFailure) return takeFailure(error)
  console.error(error)
  return new ApiFailure(500, FAILED, null, false, true)
}

/** Several calls whose caller shows the first failure for all of them. */
export function together<Calls extends readonly unknown[]>(calls: readonly [...Calls]) {
  for (const call of calls) {
    if (call instanceof Promise) call.catch((error) => error instanceof ApiFailure && takeFailure(error))
  }
  return Promise.all(calls)
}

/** For work whose failure is nobody's news: gives what comes of it, if anything. */
export const quietly = <Result>(work: Promise<Result>) => work.catch((error) => void takeFailure(error))

/** Keeps failures of calls that nobody caught out of the console: the user hears of them. */
export function installFailureHandling(app: App) {
  app.config.errorHandler = (error) => {
    if (!(error instanceof ApiFailure)) console.error(error)
  }
  if (typeof window !== 'undefined') {
    window.addEventListener('unhandledrejection', (event) => {
      if (event.reason instanceof ApiFailure) event.preventDefault()
    })
  }
}
