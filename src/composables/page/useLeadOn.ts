import { onLoad, onShow } from '@dcloudio/uni-app'
import { isLeaving, leavePages, noteTopPage } from '@/navigation/navigate'

/** By then the way back to the page has been drawn. */
const BACK_MS = 300

/**
 * Leads on from the page that calls this, when its work is done and a notice could be read. A page that
 * is covered by then waits until it is on top again; one that the user has left leads nowhere.
 */
export function useLeadOn() {
  let isOnTop = noteTopPage()
  let waiting: (() => void) | undefined

  onLoad(() => (isOnTop = noteTopPage()))
  onShow(() => {
    if (waiting) setTimeout(waiting, BACK_MS)
    waiting = undefined
  })

  return function leadOn(ms = 0, way: () => void = leavePages) {
    const go = () => {
      // The user may be on the way back just now, or be asked whether to go.
      if (isLeaving()) setTimeout(go, BACK_MS)
      else if (isOnTop()) way()
      else waiting = go
    }
    if (ms) setTimeout(go, ms)
    else go()
  }
}

export type LeadOn = ReturnType<typeof useLeadOn>
