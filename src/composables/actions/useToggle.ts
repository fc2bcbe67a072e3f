import { isRefusal, isUnclear, takeFailure } from '@/api/failure'
import { askLoginForTap } from '@/app/session'
import { noteWork } from '@/screen/loading'
import { noteTap } from '@/screen/taps'
import { pause } from '@/utils/time'

interface Options {
  /** Where the server only toggles: loads what a change has come to whose answer got lost. */
  renew?: () => unknown
  /** A second tap of the same finger within this time after an answer belongs to the first. */
  restMs?: number
  /** The user swipes on from where they have tapped: in place of the spot, the change itself rests. */
  swipes?: boolean
}

/**
 * Likes, collections and follows: what is tapped shows at once, and goes back when the server refuses. One change
 * at a time for each `id`, so that the last answer is what shows. When no answer tells, the same is said once more, and
 * a refusal means that it is so already. Resolves to whether the server has taken it: a second tap changes nothing.
 */
export function useToggle({ renew, restMs = 500, swipes }: Options = {}) {
  const changing = new Set<unknown>()

  return async function toggle(id: unknown, on: boolean, show: (on: boolean) => void, send: (on: boolean) => Promise<unknown>) {
    if (changing.has(id)) return false
    changing.add(id)
    const rest = noteTap()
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
      return true
    } catch (error) {
      if (renew && isUnclear(error)) {
        takeFailure(error)
        await renew()
      } else if (!isRepeated || !isRefusal(error)) show(!on)
      askLoginForTap(error)
      throw error
    } finally {
      if (swipes) pause(restMs).then(() => changing.delete(id))
      else {
        changing.delete(id)
        rest(restMs)
      }
    }
  }
}
