import { config } from '@/config'
import { hideLoading } from '@/screen/loading'
import type { LocatedPlace } from '@/utils/areas'
import { ApiFailure, inPassing } from './failure'
import type { Point } from './types/values'

/** "longitude,latitude", as the map service writes points (GCJ-02). */
type LocationText = string

/** The service takes up to 6 decimals. */
export const locationOf = ({ lng, lat }: Point): LocationText => [lng, lat].map((degrees) => Number(Number(degrees).toFixed(6))).join()

export interface Regeocode {
  addressComponent: Pick<LocatedPlace, 'province' | 'city' | 'district'>
}

type Geocode = Record<'province' | 'city', string> & { location: LocationText }

export interface MapPlace {
  id: string
  name: string
  address: string
  location: LocationText
  pname: string
  cityname: string
  adname: string
}

interface MapAnswer {
  infocode: string
  info: string
  regeocode?: Regeocode | null
  geocodes?: Geocode[] | null
  pois?: MapPlace[] | null
}

type Fields = Record<string, string | number>

const SUCCESS = 10000
/** Pages go on without an answer. */
const LONGEST_MS = 5000

/** The user reads what the service says of a failure, unless that `isQuiet`. */
async function ask(path: string, fields: Fields, isQuiet = (_info: string) => false): Promise<MapAnswer> {
  const answer = await uni
    .request({
      url: config.MAP_URL + path,
      data: { output: 'JSON', ...fields, extensions: 'all', key: config.MAP_KEY },
      timeout: LONGEST_MS,
    })
    .then(
      ({ data }) => data as MapAnswer,
      () => undefined,
    )
  hideLoading()
  if (Number(answer?.infocode) === SUCCESS) return answer!

  const message = answer?.info ?? '请求失败，网络错误'
  throw inPassing(new ApiFailure(Number(answer?.infocode ?? 0), message, answer, !answer || !isQuiet(message)))
}

const PAGE_SIZE = 10

/** The service writes an empty text as an empty list. */
const readTexts = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, Array.isArray(value) ? value.join() : (value ?? '')])) as Fields

const placesOf = ({ pois }: MapAnswer) => (pois || []).map(readTexts)

/** The map service's web calls. */
export const map = {
  /** Fails where no place is known, too. */
  async regeo(location: LocationText): Promise<Regeocode> {
    const { regeocode } = await ask('v3/geocode/regeo', { location }, () => true)
    const addressComponent = readTexts(regeocode?.addressComponent ?? { province: '', city: '', district: '' })
    if (!addressComponent.province) throw new ApiFailure(SUCCESS, '未知位置', regeocode, false)
    return { addressComponent }
  },

  async geo(address: string): Promise<Geocode | undefined> {
    const isQuiet = (info: string) => info === 'INVALID_PARAMS'
    return (await ask('v3/geocode/geo', { address, radius: 50000 }, isQuiet)).geocodes?.map(readTexts)[0]
  },

  async placeText({ region, keywords, page }: { region: string; keywords: string; page: number }) {
    // Without the limit those of other cities come with it.
    const limit = region && { city_limit: 'true' }
    return placesOf(await ask('v5/place/text', { region, ...limit, keywords, page_size: PAGE_SIZE, page_num: page }))
  },

  async placeAround({ location = '', keywords, page }: { location?: string; keywords: string; page: number }) {
    const fields = { location, keywords, radius: 5000, page_size: PAGE_SIZE, page_num: page }
    return placesOf(await ask('v5/place/around', fields))
  },
}
