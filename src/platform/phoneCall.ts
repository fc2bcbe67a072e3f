import { choose } from '@/screen/feedback'
import { attempt, type Outcome } from './outcome'

/** Done only when the call has been placed. */
export async function placeCall(phoneNumber: string): Promise<Outcome> {
  if (uni.getSystemInfoSync().platform !== 'ios') {
    const chosen = await choose([phoneNumber, '呼叫'])
    if (chosen === undefined) return { state: 'cancelled' }
  }
  return attempt(() => uni.makePhoneCall({ phoneNumber }))
}
