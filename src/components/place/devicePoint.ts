import type { Point } from '@/api/types/values'
import { LOCATION, requestAppPermission } from '@/platform/permission'
import { currentPosition } from '@/platform/position'

/** Where the device is; nothing when the user keeps that to themselves, or when it can't be had. */
export async function devicePoint(): Promise<Point | undefined> {
  const permission = await requestAppPermission({
    permissionID: LOCATION,
    title: '定位权限说明',
    content: '便于为您发布您的求职地点，否则无法使用该功能',
  })
  const fix = permission === 1 ? await currentPosition() : undefined
  return fix?.state === 'done' ? { lng: fix.value.longitude, lat: fix.value.latitude } : undefined
}
