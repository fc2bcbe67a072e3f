import { onUnload } from '@dcloudio/uni-app'
import { takeFailure } from '@/api/failure'
import { mall } from '@/mall/api'
import { toast } from '@/screen/feedback'
import { pause } from '@/utils/time'

const PAUSE_MS = 2000

/**
 * Asks again and again whether an order has been paid. `over` hears that it was, or that it is too late; nobody
 * hears anything once the page was left.
 */
export function usePayState(over: (isPaid: boolean) => void) {
  let newest = 0
  let isLeft = false
  let isDown = false

  async function ask(order_id: string, end_time: number) {
    try {
      const { result } = await mall.behalf.getPayStatusApi({ order_id, end_time })
      isDown = false
      return result?.status ? 'paid' : result?.time === 0 ? 'late' : undefined
    } catch (error) {
      const { message } = takeFailure(error)
      if (!isDown && !isLeft) toast(message)
      isDown = true
    }
  }

  /** Takes the place of what was followed before. */
  async function follow(order_id: string, end_time: number) {
    const mine = ++newest
    const isFollowed = () => mine === newest && !isLeft
    for (await pause(PAUSE_MS); isFollowed(); await pause(PAUSE_MS)) {
      const state = await ask(order_id, end_time)
      // Also when another code has been asked for meanwhile.
      if (isLeft || !state || (state === 'late' && !isFollowed())) continue
      newest++
      return over(state === 'paid')
    }
  }

  onUnload(() => (isLeft = true))
  return follow
}
