import type { Outcome } from '@/platform/outcome'
import { CALL_PHONE, requestAppPermission } from '@/platform/permission'
import { placeCall } from '@/platform/phoneCall'
import { trackOutward } from '@/api/track'

/** Dials; done only when the call has been placed. */
export function dial(number: string): Promise<Outcome> {
  trackOutward('拨打电话', 'phone=1')
  return placeCall(number)
}

/** Dials once the app may place calls. */
export async function phone(number: string): Promise<Outcome> {
  const answer = await requestAppPermission({ permissionID: CALL_PHONE, title: '拨打电话权限说明' })
  return answer === 1 ? dial(number) : { state: 'refused' }
}
