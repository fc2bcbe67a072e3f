import { md5 } from 'js-md5'
import { noteTopPage } from '@/navigation/navigate'
import type { Adding, Endpoint } from '../endpoint'
import type { Deed, Find } from './ledger'
import { inWords, type Form } from './lines'

/** The form that is being sent, if any, and whether its page is still on top. */
let present: { form?: Form; isOnTop: () => boolean } | undefined

/** What counts and is sent by `send` belongs to the form. */
export async function inForm<Result>(form: Form | undefined, send: () => Promise<Result>) {
  const own = { form, isOnTop: noteTopPage() }
  present = own
  try {
    return await send()
  } finally {
    if (present === own) present = undefined
  }
}

/** Who has left it meanwhile may send something else. */
const formOnTop = () => (present?.isOnTop() ? present.form : undefined)

/** What callers say of a call, beside what is sent. */
export interface About {
  find?: Find
  /** Tells the same from another one, where not all that is sent does. */
  content?: string
}

/** A call as the ledger knows it. */
export function deedOf({ path }: Endpoint, { what, of = 'id', sum, at }: Adding, sent: object, { find, content }: About): Deed {
  const fields = sent as Record<string, string | undefined>
  const form = formOnTop()
  return {
    subject: [path, fields[of]].filter(Boolean).join(' '),
    words: inWords(what, sum && fields[sum]),
    content: content ?? form?.content ?? md5(JSON.stringify(sent)),
    form: form?.name,
    at: typeof at === 'function' ? at(sent) : at && [at, {}],
    find,
  }
}
