import { decide } from '@/screen/feedback'
import { keepTyped, presentUser } from '@/storage/user'
import { takeFailure } from './failure'

/** Looks for something at the server: gives it, or nothing where it isn't. */
export type Find<Found = unknown> = () => Promise<Found | undefined>

/** Gives false for what isn't there, and nothing where nobody can tell. */
export const lookUp = async <Found>(find?: Find<Found>) =>
  find?.().then(
    (found) => found ?? (false as const),
    (error) => void takeFailure(error),
  )

const IN_DOUBT = 'in doubt '
const DAY_MS = 24 * 60 * 60 * 1000

/**
 * Whether something was done whose answer got lost. `subject` names the form that has sent it, or its very content. The
 * doubt waits beside what was typed, which also stands there when the app starts anew.
 */
export function doubtAbout(subject: () => string, days = 30) {
  const { typed, begun } = presentUser()
  const name = () => IN_DOUBT + subject()

  function end() {
    begun.delete(name())
    if (typed.delete(name())) keepTyped()
  }

  return {
    isOpen: () => Number(typed.get(name()) ?? 0) > Date.now(),
    begin(find?: Find) {
      for (const [key, end] of typed) if (key.startsWith(IN_DOUBT) && Number(end) < Date.now()) typed.delete(key)
      typed.set(name(), Date.now() + days * DAY_MS)
      begun.set(name(), find)
      keepTyped()
    },
    end,
    /** Finds it out, or asks the user once. Gives what was found, else whether it was done; nothing while nobody says. */
    async settle<Found>(find = begun.get(name()) as Find<Found> | undefined) {
      const outcome = (await lookUp(find)) ?? (await decide({ content: '刚才的提交成功了吗？', confirmText: '已成功', cancelText: '没有' }))
      if (outcome !== undefined) end()
      return outcome
    },
  }
}

export type Doubt = ReturnType<typeof doubtAbout>
