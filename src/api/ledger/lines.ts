import { md5 } from 'js-md5'
import type { Route } from '@/navigation/routes'
import { readStored, writeStored } from '@/storage/storage'
import { knownAmount } from '@/utils/money'
import type { Adding, Endpoint } from '../endpoint'
import { presentForm } from './forms'

/**
 * Something that counts each time, on its way to the server. It is written down before it leaves, for its member, and
 * ends by the server's answer to it, by a proof that it was done, or by the user's word. By nothing else.
 */
export interface Line {
  /** What it is for: nothing more is sent for the same without a question. */
  subject: string
  /** Its name for the user, with the sum. */
  words: string
  /** Milliseconds. */
  since: number
  /** A digest of what was sent: it tells whether the same is sent once more. */
  content: string
  /** The form that has sent it. */
  form?: string
  /** What was like it at the server before; left out where nobody has looked. */
  before?: string[]
  /** The page that shows whether it was done. */
  at?: [Route, object]
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    ledger: Line[]
  }
}

export const allLines = () => readStored('ledger') ?? []

const isSame = (one: Line, other: Line) => one.subject === other.subject && one.since === other.since
const others = (line: Line) => allLines().filter((each) => !isSame(each, line))

/** Writes it down, or anew with what is known by now. */
export const write = (line: Line) => void writeStored('ledger', [...others(line), line])
export const strike = (line: Line) => void writeStored('ledger', others(line))

export const linesFor = (subject: string) => allLines().filter((line) => line.subject === subject)
export const linesOfForm = (form: string) => allLines().filter((line) => line.form === form)

/** A name with its sum: "退款 ¥461.26 ". */
export const inWords = (what: string, sum?: string) => (sum ? `${what} ¥${knownAmount(sum)} ` : what)

/** The line of a call. */
export function lineOf({ path }: Endpoint, { what, of = 'id', sum, at }: Adding, sent: object): Line {
  const fields = sent as Record<string, string | undefined>
  const form = presentForm()
  return {
    subject: [path, fields[of]].filter(Boolean).join(' '),
    words: inWords(what, sum && fields[sum]),
    since: Date.now(),
    content: form?.content ?? md5(JSON.stringify(sent)),
    form: form?.name,
    at: typeof at === 'function' ? at(sent) : at && [at, {}],
  }
}
