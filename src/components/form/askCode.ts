import { trackOutward } from '@/api/track'
import { readCode } from '@/platform/codeScanner'
import { CAMERA, requestAppPermission } from '@/platform/permission'
import { askText } from './askText'

/** Lets the user scan a code, or type it where there is no scanner; gives its text, or nothing when they change their mind. */
export async function askCode(title: string) {
  if ((await requestAppPermission({ permissionID: CAMERA })) !== 1) return
  trackOutward('扫码', 'scan=1')
  const code = await readCode()
  if (code.state === 'done') return code.value
  return code.state === 'unavailable' ? askText({ title, maxlength: 500 }) : undefined
}
