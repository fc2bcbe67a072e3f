import { onShow } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { tellIfQuiet } from '@/api/failure'
import { inForm, type Form } from '@/api/ledger/forms'
import { askLoginForTap } from '@/app/session'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { uploadsUnderWay } from '@/composables/uploads/uploadsUnderWay'
import { leavePages } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { noteWork, withLoading } from '@/screen/loading'

/** A check that failed, and what the user is told then. */
export type Check = [failed: unknown, notice: string]

interface Options {
  /** In the order in which the user is told. */
  checks?: () => Check[]
  /** Text of the overlay that blocks the page meanwhile; none when empty. */
  overlay?: string
  /** The page stays for the next one. */
  stays?: boolean
  /** What `useUnsaved` gives, for the form that is sent: after a success there is nothing to lose. */
  unsaved?: Sent
}

interface Sent {
  /** What stands in the form now; left out where each sending is something else. */
  asSent?: () => Form
  saved(): void
  close(go: () => void): void
}

export const firstFailure = (checks: Check[]) => checks.find(([failed]) => failed)?.[1]

/**
 * Sends a form once, with the files that were still on their way at the tap. After a success it stays
 * locked until the page is left, however often something covers it meanwhile; after a failure the user can
 * try again with everything typed still there. A `send` that answers false has not succeeded either.
 * Resolves to whether it did.
 */
export function useSubmit(send: () => Promise<unknown>, { checks = () => [], overlay = '提交中', stays = false, unsaved }: Options = {}) {
  const busy = ref(false)
  const leave = useLeadOn()
  let sending = false
  let leaving = false
  // Who comes back from the page that followed may send again.
  onShow(() => (busy.value = sending || leaving))

  function isComplete() {
    const notice = firstFailure(checks())
    toast(notice)
    return !notice
  }

  async function submit() {
    if (busy.value) return false
    busy.value = sending = true
    let isDone = false
    try {
      if ((await uploadsUnderWay()) === false || !isComplete()) return false
      const work = () => inForm(unsaved?.asSent?.(), send)
      isDone = (await (overlay ? withLoading(overlay, work) : noteWork(work()))) !== false
    } catch (error) {
      tellIfQuiet(error, toast)
      askLoginForTap(error)
    } finally {
      sending = false
      busy.value = isDone && !stays
    }
    if (isDone) unsaved?.saved()
    return isDone
  }

  /** Leaves the page that was sent, after a notice could be read: at the latest when it is on top again. */
  function leadOn(ms = 0, way: () => void = leavePages) {
    leaving = true
    leave(ms, () => {
      leaving = false
      if (unsaved) unsaved.close(way)
      else way()
    })
  }

  return { submit, busy, leadOn }
}
