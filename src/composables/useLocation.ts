import { quietly } from '@/api/failure'
import { map, type Regeocode } from '@/api/map'
import { loadAreas } from '@/app/areas'
import { gotoAppPermissionSetting, LOCATION, requestAppPermission } from '@/platform/permission'
import { currentPosition, type Point } from '@/platform/position'
import { useLocStore } from '@/store/loc'
import { areaTree, findIdByName } from '@/utils/areas'
import { confirm } from '@/utils/feedback'
import { readStored, writeStored } from '@/utils/storage'

interface Located {
  /** GCJ-02. */
  coordinates: Point
  address: Regeocode
}

class LocationFailure extends Error {
  override name = 'LocationFailure'

  constructor(
    message = '',
    readonly isRefused = false,
  ) {
    super(message)
  }
}

const GUIDE_PAUSE_MS = 5000

/** Where the device is. A page that the user has refused the position once offers the settings. */
export function useLocation() {
  let failures = 0

  async function offerSettings() {
    setTimeout(() => (failures = 0), GUIDE_PAUSE_MS)
    const question = { title: '位置权限提示', content: '请开启定位权限以获取周边服务', confirmText: '去设置' }
    if (await confirm(question)) gotoAppPermissionSetting()
  }

  async function getposition(): Promise<Located> {
    try {
      return await locate()
    } catch (error) {
      failures++
      if (error instanceof LocationFailure && error.isRefused && failures < 2) offerSettings()
      throw error
    }
  }

  return { getposition, setShopCity, reverseGeocode }
}

let running: Promise<Located> | undefined

/** One search at a time: who asks meanwhile gets its answer. */
function locate() {
  running ??= findAndStore().finally(() => (running = undefined))
  return running
}

async function findAndStore(): Promise<Located> {
  const loc = useLocStore()
  try {
    const coordinates = await findPoint()
    const address = await reverseGeocode(coordinates)
    // What follows a new place looks its ids up.
    await quietly(loadAreas())
    const { province, city, district } = address.addressComponent
    loc.locMes = {
      province,
      city: city as string,
      district: String(district),
      loc: { lng: coordinates.longitude, lat: coordinates.latitude },
    }
    storeIds(address)
    writeStored('indexLocPop', true)
    return { coordinates, address }
  } catch (error) {
    console.warn('定位失败:', (error as Error).message)
    loc.locMes = null
    writeStored('indexLocPop', false)
    throw error
  }
}

async function findPoint(): Promise<Point> {
  const isIos = uni.getSystemInfoSync().platform === 'ios'
  if (!isIos && (await requestAppPermission({ permissionID: LOCATION, title: '定位权限说明' })) !== 1) {
    throw new LocationFailure('Location permission denied')
  }
  const fix = await currentPosition()
  if (fix.state !== 'done') throw new LocationFailure(fix.reason, fix.state === 'refused')
  return fix.value
}

const reverseGeocode = ({ longitude, latitude }: Point) => map.regeo(`${longitude},${latitude}`)

/** A place whose district the area tree doesn't hold leaves the ids of the one before. */
function storeIds({ addressComponent: { province, city, district } }: Regeocode) {
  // The map service names no city in a municipality: its city has the province's name.
  const ids = findIdByName(areaTree(), province, String(city) || province, String(district))
  if (!ids?.districtId) return
  const { cityName, ...numbers } = ids
  writeStored('locCityId', { province, city: cityName, district: String(district), ...numbers, districtId: ids.districtId })
}

/** Makes a point the place that the mall sells and delivers to. */
async function setShopCity(point: Point) {
  const { province, city, district } = (await reverseGeocode(point)).addressComponent
  writeStored('ShopCity', {
    ...(readStored('ShopCity') || {}),
    address_latitude: point.latitude,
    address_longitude: point.longitude,
    area_name: district || '',
    pro_name: province || '',
    city_name: city || '',
  })
}
