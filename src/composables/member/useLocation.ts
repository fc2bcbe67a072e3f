import { ApiFailure, quietly, takeFailure } from '@/api/failure'
import { locationOf, map, type Regeocode } from '@/api/map'
import { areaTree, loadAreas } from '@/app/areas'
import { gotoAppPermissionSetting, LOCATION, requestAppPermission, type PermissionRequest } from '@/platform/permission'
import { currentPosition, type Point } from '@/platform/position'
import { confirm, toast } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { cityOf, findIdByName } from '@/utils/areas'

interface Located {
  /** GCJ-02. */
  coordinates: Point
  address: Regeocode
}

/** Why the app asks for the permission. */
type Wording = Pick<PermissionRequest, 'content'>

interface Options extends Wording {
  /** The user has just asked for it: they hear why it fails, and are led to the settings after a refusal. */
  wanted?: boolean
}

class LocationFailure extends Error {
  override name = 'LocationFailure'

  constructor(
    message = '',
    /** By the user, who has not been led to the settings yet. */
    readonly isRefused = false,
  ) {
    super(message)
  }
}

const permission: PermissionRequest = { permissionID: LOCATION, title: '定位权限说明' }
const hasRefused = () => readStored('indexLocPop') === false

/** Where the device is. Who has refused to tell is left alone until they want something that needs it. */
export const useLocation = () => ({ getposition, hasRefused, lastPoint: () => point, setShopCity, reverseGeocode })

async function getposition({ wanted = false, ...wording }: Options = {}): Promise<Located> {
  // They may have allowed it in the settings meanwhile.
  if (!wanted && hasRefused() && (await requestAppPermission({ ...permission, checkOnly: true })) !== 1) {
    throw new LocationFailure('Location permission denied')
  }
  try {
    return await locate(wording)
  } catch (error) {
    if (error instanceof ApiFailure) takeFailure(error)
    if (wanted && error instanceof LocationFailure && error.isRefused) offerSettings()
    else if (wanted && !hasRefused()) toast('暂时无法获取您的位置，请稍后再试')
    throw error
  }
}

let offering = false

/** Once, however many have waited for the place. */
async function offerSettings() {
  if (offering) return
  offering = true
  const question = { title: '位置权限提示', content: '请开启定位权限以获取周边服务', confirmText: '去设置' }
  if (await confirm(question)) gotoAppPermissionSetting()
  offering = false
}

/** Where the device was found last, though its address may have stayed unknown. */
let point: Point | undefined

let running: Promise<Located> | undefined

/** One search at a time: who asks meanwhile gets its answer. */
function locate(wording: Wording) {
  running ??= findAndStore(wording).finally(() => (running = undefined))
  return running
}

async function findAndStore(wording: Wording): Promise<Located> {
  const loc = useLocStore()
  point = undefined
  try {
    const coordinates = (point = await findPoint(wording))
    const address = await reverseGeocode(coordinates)
    // What follows a new place looks its ids up.
    await quietly(loadAreas())
    const { province, city, district } = address.addressComponent
    storeIds(address)
    loc.isHere = true
    loc.locMes = {
      province,
      city,
      district,
      loc: { lng: coordinates.longitude, lat: coordinates.latitude },
    }
    writeStored('indexLocPop', true)
    return { coordinates, address }
  } catch (error) {
    console.warn('定位失败:', (error as Error).message)
    loc.locMes = null
    loc.isHere = false
    throw error
  }
}

async function findPoint(wording: Wording): Promise<Point> {
  const isIos = uni.getSystemInfoSync().platform === 'ios'
  if (!isIos && (await requestAppPermission({ ...permission, ...wording })) !== 1) {
    writeStored('indexLocPop', false)
    throw new LocationFailure('Location permission denied')
  }
  const fix = await currentPosition()
  if (fix.state === 'done') return fix.value
  const isRefused = fix.state === 'refused'
  if (isRefused) writeStored('indexLocPop', false)
  throw new LocationFailure(fix.reason, isRefused)
}
const reverseGeocode = ({ longitude, latitude }: Point) => map.regeo(locationOf({ lng: longitude, lat: latitude }))

/** A place whose district the area tree doesn't hold leaves the ids of the one before. */
function storeIds({ addressComponent: place }: Regeocode) {
  const { province, district } = place
  const ids = findIdByName(areaTree(), province, cityOf(place), district)
  if (!ids) return
  const { cityName, ...numbers } = ids
  writeStored('locCityId', { province, city: cityName, district, ...numbers })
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
