import { map } from '@/api/map'
import type { Point } from '@/api/types/values'
import { within } from '@/platform/outcome'
import { LOCATION, requestAppPermission } from '@/platform/permission'
import { currentPosition } from '@/platform/position'
import { useLocStore } from '@/store/loc'

const nowhere: Point = { lng: '', lat: '' }
const LONGEST_MS = 1000

/** The known place nearest to the device. */
async function locate(): Promise<Point> {
  const permission = await requestAppPermission({
    permissionID: LOCATION,
    title: '定位权限说明',
    content: '便于为您查看公司距离您的距离，请您确认授权，否则无法使用该功能',
  })
  const fix = permission === 1 && (await currentPosition())
  if (!fix || fix.state !== 'done') return nowhere
  const { pois } = await map.regeo(`${fix.value.longitude},${fix.value.latitude}`)
  const [lng, lat] = pois[0]?.location.split(',') ?? []
  return lng && lat ? { lng, lat } : nowhere
}

/** From where distances are told. A post doesn't wait long for it: without a point it has no distance. */
export async function viewerPoint(): Promise<Point> {
  return useLocStore().locMes?.loc ?? within(LONGEST_MS, locate()).catch(() => nowhere)
}
