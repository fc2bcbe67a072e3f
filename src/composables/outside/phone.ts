import { trackOutward } from '@/api/track'
import type { Outcome } from '@/platform/outcome'
import { placeCall } from '@/platform/phoneCall'
import { restTaps } from '@/screen/taps'

/** Opens the dialler with the number, which needs no permission; done only when the user has gone there. */
export function phone(number: string): Promise<Outcome> {
  trackOutward('拨打电话', 'phone=1')
  restTaps()
  return placeCall(number)
}
