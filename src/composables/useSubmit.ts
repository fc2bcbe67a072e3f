import { onHide } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { ApiFailure } from '@/api/failure'
import { toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'
import { leaveAfter, noteTopPage } from '@/utils/navigate'
import { uploadsUnderWay } from './uploadsUnderWay'

/** A check that failed, and what the user is told then. */
export type Check = [failed: unknown, notice: string]

interface Options {
  /** In the order in which the user is told. */
  checks?: () => Check[]
  /** Text of the overlay that blocks the page meanwhile; none when empty. */
  overlay?: string
}

export const firstFailure = (checks: Check[]) => checks.find(([failed]) => failed)?.[1]

/**
 * Sends a form once, with the files that were still on their way at the tap: after a success it stays locked until the page is left, after a failure the
 * user can try again with everything typed still there. A `send` that answers false has not succeeded
 * either. Resolves to whether it did.
 */
export function useSubmit(send: () => Promise<unknown>, { checks = () => [], overlay = '提交中' }: Options = {}) {
  const busy = ref(false)
  let sending = false
  let isOnTop = noteTopPage()
  // A call or another app may hide the page while the request is on its way.
  onHide(() => (busy.value = sending))

  async function areStored(uploads: Promise<boolean>) {
    busy.value = sending = true
    const isReady = await uploads
    busy.value = sending = false
    return isReady
  }

  async function submit() {
    if (busy.value) return false
    const uploads = uploadsUnderWay()
    if (uploads && !(await areStored(uploads))) return false
    const notice = firstFailure(checks())
    if (notice) {
      toast(notice)
      return false
    }
    busy.value = sending = true
    isOnTop = noteTopPage()
    try {
      const isDone = (await (overlay ? withLoading(overlay, send) : send())) !== false
      busy.value = isDone
      return isDone
    } catch (error) {
      busy.value = false
      if (!(error instanceof ApiFailure)) throw error
      if (!error.told) toast(error.message)
      return false
    } finally {
      sending = false
    }
  }

  /** Leaves the page that was sent, after a notice could be read: not one that the user has gone to meanwhile. */
  const leave = (ms = 0, way?: () => void) => void (isOnTop() && leaveAfter(ms, way))

  return { submit, busy, leave }
}
