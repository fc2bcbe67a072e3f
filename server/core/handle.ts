import type { CallForm, Endpoint } from '../../src/api/endpoint'
import type { Member } from '../members/memberData'
import type { Db } from './db'

export interface Call<Query, Who> {
  /** The fields of body and address together. */
  query: Query
  member: Who
  db: Db
}

type Handler<Query, Result, Who> = (call: Call<Query, Who>) => Result | Done | Promise<Result | Done>

export interface Entry {
  guest: boolean
  answer: Handler<unknown, unknown, Member | null>
}

/** A failure answer: its message is shown to the user. */
export class Failure extends Error {
  constructor(readonly code: number, message: string, readonly result: unknown = null) {
    super(message)
  }
}

export function fail(code: number, message: string, result?: unknown): never {
  throw new Failure(code, message, result)
}

/** A result that comes with a message for the user. */
export class Done {
  constructor(readonly result: unknown, readonly message: string) {}
}

export const done = (result: unknown, message: string) => new Done(result, message)

/** Leading slashes and outer blanks of a path make no other endpoint. */
export const pathKey = (path: string) => path.trim().replace(/^\/+/, '')

const entryKey = (method: string, path: string) => `${method} ${pathKey(path)}`

/**
 * Answers an endpoint of the app's tables: what `answer` returns is the `result`.
 * It needs a logged-in member unless it is open to guests.
 */
interface Handle {
  <Query, Result>(endpoint: Endpoint<CallForm, Query, Result>, answer: Handler<Query, Result, Member>): void
  <Query, Result>(
    endpoint: Endpoint<CallForm, Query, Result>,
    answer: Handler<Query, Result, Member | null>,
    options: { guest: true },
  ): void
}

function handlers() {
  const entries = new Map<string, Entry>()
  const handle: Handle = (endpoint: Endpoint, answer: unknown, { guest } = { guest: false }) => {
    entries.set(entryKey(endpoint.method, endpoint.path), { guest, answer: answer as Entry['answer'] })
  }
  return { handle, find: (method: string, path: string) => entries.get(entryKey(method, path)) }
}

export const { handle, find: findHandler } = handlers()

/** The same for the mall's calls: the returned value is the answer's `data`, a failure's code its `status`. */
export const { handle: handleMall, find: findMallHandler } = handlers()
