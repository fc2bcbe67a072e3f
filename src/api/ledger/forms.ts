import { noteTopPage } from '@/navigation/navigate'

/** A form that is sent, with a digest of what stands in it. */
export interface Form {
  name: string
  content: string
}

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

/** The form that is being sent. Who has left its page meanwhile may send something else. */
export const presentForm = () => (present?.isOnTop() ? present.form : undefined)
