import { onShow } from '@dcloudio/uni-app'
import { leavePages, noteTopPage } from '@/utils/navigate'

/** By then the way back to the page has been drawn. */
const BACK_MS = 300

/**
 * Leads on from a page whose work is done, after a notice could be read. A page that is covered by then
 * waits until it is on top again; one that the user has left leads nowhere.
 */
export function useLeave() {
  let waiting: (() => void) | undefined

  onShow(() => {
    if (waiting) setTimeout(waiting, BACK_MS)
    waiting = undefined
  })

  return function leave(ms = 0, way: () => void = leavePages, isOnTop = noteTopPage()) {
    const go = () => {
      if (isOnTop()) way()
      else waiting = go
    }
    if (ms) setTimeout(go, ms)
    else go()
  }
}
