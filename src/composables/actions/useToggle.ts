import { isRefusal, isUnclear, takeFailure } from '@/api/failure'
import { askLoginForTap } from '@/app/session'
import { noteWork } from '@/screen/loading'

/** A second tap within this time after an answer belongs to the first. */
const REST_MS = 500

/**
 * Likes, collections and follows: what is tapped shows at once, and goes back when the server refuses. One change
 * at a time for each `id`, so that the last answer is what shows. When no answer tells, the same is said once more, and
 * a refusal means that it is so already. Where the server only toggles, `renew` shows what it has come to instead.
 */
export function useToggle(renew?: () => unknown) {
  const changing = new Set<unknown>()

  return async function toggle(id: unknown, on: boolean, show: (on: boolean) => void, send: (on: boolean) => Promise<unknown>) {
    if (changing.has(id)) return
    changing.add(id)
    show(on)
    let isRepeated = false
    const repeat = (error: unknown) => {
      if (renew || !isUnclear(error)) throw error
      takeFailure(error)
      isRepeated = true
      return send(on)
    }
    try {
      await noteWork(send(on).catch(repeat))
    } catch (error) {
      if (renew && isUnclear(error)) {
        takeFailure(error)
        await renew()
      } else if (!isRepeated || !isRefusal(error)) show(!on)
      askLoginForTap(error)
      throw error
    } finally {
      setTimeout(() => changing.delete(id), REST_MS)
    }
  }
}
