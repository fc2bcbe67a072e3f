import type { CallForm, Endpoint } from '../../src/api/endpoint'
import type { Member } from '../members/memberData'
import type { Db } from './db'

export interface Call<Query, Who> {
  /** The fields of body and address together. */
  query: Query
  member: Who
  db: Db
}

export type Handler<Query, Result, Who> = (call: Call<Query, Who>) => Result | Done | Promise<Result | Done>

export interface Entry {
  guest: boolean
  answer: Handler<unknown, unknown, Member | null>
}

/** A failure answer: its message is shown to the user. */
export class Failure extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly result: unknown = null,
  ) {
    super(message)
  }
}

export function fail(code: number, message: string, result?: unknown): never {
  throw new Failure(code, message, result)
}

/** A result that comes with a message for the user. */
export class Done {
  constructor(
    readonly result: unknown,
    readonly message: string,
  ) {}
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

/** The answers of one server. */
export function handlers() {
  const entries = new Map<string, Entry>()
  return {
    add({ method, path }: Endpoint, answer: unknown, guest: boolean) {
      entries.set(entryKey(method, path), { guest, answer: answer as Entry['answer'] })
    },
    find: (method: string, path: string) => entries.get(entryKey(method, path)),
  }
}

const ofPlatform = handlers()
export const findHandler = ofPlatform.find
export const handle: Handle = (endpoint: Endpoint, answer: unknown, { guest } = { guest: false }) => ofPlatform.add(endpoint, answer, guest)
