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

/**
 * Whether something was done whose answer got lost. `subject` names the form that has sent it, or its very content. The
 * doubt waits beside what was typed, which also stands there when the app starts anew.
 */
export function doubtAbout(subject: () => string, longest = Infinity) {
  const { typed, begun } = presentUser()
  const name = () => `in doubt ${subject()}`

  function end() {
    begun.delete(name())
    if (typed.delete(name())) keepTyped()
  }

  return {
    isOpen: () => typed.has(name()) && Date.now() - Number(typed.get(name())) < longest,
    begin(find?: Find) {
      typed.set(name(), Date.now())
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
