import { type Context, Hono, type Next } from 'hono'
import { type Area, areaById, areaCodes, areaLine, areaPoints, areas, type Point } from './areas'
import { distanceBetween } from './distance'
import { places } from './districts'
import { type Landmark, landmarksBetween } from './landmarks'
import { drawStill, drawTile } from './picture'

const locationText = ([lng, lat]: Point) => `${lng.toFixed(6)},${lat.toFixed(6)}`

const pointOf = (area: Area) => areaPoints.get(area.area_id)!

function nearest(areas: Area[], [lng, lat]: Point) {
  const distance = (area: Area) => Math.hypot(pointOf(area)[0] - lng, pointOf(area)[1] - lat)
  return areas.reduce((best, area) => (distance(area) < distance(best) ? area : best))
}

/** Of the nearest city the districts whose middle is known, if any: the others lie anywhere around it. */
function districtsNear(point: Point) {
  const { area_name, children } = nearest(
    areas.flatMap((province) => province.children),
    point,
  )
  const known = places.find(({ city }) => city === area_name)?.districts
  return known ? children.filter((district) => district.area_name in known) : children
}

/** A place as the service's searches answer it: a city without districts is its own. */
function describe({ id, name, address, point }: Landmark, { area_id, area_name }: Area) {
  const { province, city } = areaLine(area_id)
  const adcode = areaCodes.get(area_id)!
  const citycode = areaCodes.get(city!.area_id)!
  return {
    id,
    name,
    address,
    location: locationText(point),
    pname: province.area_name,
    cityname: city!.area_name,
    adname: adcode === citycode ? city!.area_name : area_name,
    pcode: areaCodes.get(province.area_id),
    citycode,
    adcode,
    type: '地名地址信息',
    typecode: '190000',
  }
}

type Place = ReturnType<typeof describe>

/** As the service names the areas of a point. It writes an empty list where it has no text. */
function addressComponentOf({ pname, cityname, adname, citycode, adcode, address }: Place) {
  const isCounty = !citycode.endsWith('00')
  return {
    province: pname,
    // None in a municipality, nor above a county right below its province.
    city: cityname === pname || isCounty ? [] : cityname,
    district: adcode === citycode && !isCounty ? [] : adname,
    streetNumber: { street: address.replace(/\d+号/, ''), number: address.replace(/\D+/, '') },
  }
}

const districtsIn = (areas: Area[]): Area[] => areas.flatMap((area) => (area.area_deep === 3 ? [area] : districtsIn(area.children)))

const office = (district: Area) =>
  describe(
    {
      id: `G0${district.area_id}`,
      name: `${district.area_name}人民政府`,
      address: '市民中心1号',
      point: pointOf(district),
    },
    district,
  )

/** The landmarks up to so many kilometres away, the nearest first. */
function placesAround([lng, lat]: Point, reach: number): Place[] {
  const degrees = reach / 111
  const districts = districtsNear([lng, lat])
  const distance = ({ point }: Landmark) => distanceBetween([lng, lat], point)
  return landmarksBetween([lng - degrees, lat - degrees], [lng + degrees, lat + degrees])
    .filter((landmark) => distance(landmark) <= reach)
    .sort((one, other) => distance(one) - distance(other))
    .map((landmark) => describe(landmark, nearest(districts, landmark.point)))
}

/** Keywords may begin with the areas that the place lies in. */
function isNamed({ name, address, pname, cityname, adname }: Place, keywords: string) {
  const words = [pname, cityname, adname].reduce((rest, area) => rest.replace(area, ''), keywords)
  return (name + address).includes(words.trim())
}

/** The area that an address names most exactly. */
function areaIn(address: string) {
  const hits = (area: Area) => Object.values(areaLine(area.area_id)).filter((each) => address.includes(each?.area_name)).length
  const best = [...areaById.values()].reduce((found, area) => (hits(area) > hits(found) ? area : found))
  return hits(best) > 0 ? best : undefined
}

/** The landmark next to a point, with its areas. */
export const nearestPlace = (point: Point): Place | undefined => placesAround(point, 1)[0]

const answer = (c: Context, payload: object) => c.json({ status: '1', info: 'OK', infocode: '10000', ...payload })

function answerPlaces(c: Context, places: Place[]) {
  const { keywords = '', page_num = '1', page_size = '10' } = c.req.query()
  const found = places.filter((place) => isNamed(place, keywords))
  const end = Number(page_num) * Number(page_size)
  return answer(c, { pois: found.slice(end - Number(page_size), end) })
}

const refuse = (c: Context) => c.json({ status: '0', info: 'INVALID_PARAMS', infocode: '20000' })

/** The service takes up to 6 decimals. */
async function checkPoints(c: Context, next: Next) {
  const { location = '', markers = '' } = c.req.query()
  return /\.\d{7}/.test(location + markers) ? refuse(c) : next()
}

const drawn = (c: Context, picture: string) => c.body(picture, 200, { 'Content-Type': 'image/svg+xml' })

/** The map web service: the four look-ups that the app makes, and its pictures. */
export const map = new Hono()
  .use(checkPoints)
  .get('/v3/geocode/regeo', (c) => {
    const [lng, lat] = (c.req.query('location') ?? '').split(',').map(Number)
    if (!lng || !lat) return refuse(c)
    const pois = placesAround([lng, lat], 1)
    const [place] = pois
    if (!place) return answer(c, { regeocode: null })
    const addressComponent = addressComponentOf(place)
    const { province, city, district } = addressComponent
    const formatted_address = [province, city, district, place.address, place.name].flat().join('')
    return answer(c, { regeocode: { formatted_address, addressComponent, pois } })
  })
  .get('/v3/geocode/geo', (c) => {
    const area = areaIn(c.req.query('address') ?? '')
    if (!area) return answer(c, { geocodes: [] })
    const { province, city, district } = areaLine(area.area_id)
    return answer(c, {
      geocodes: [
        {
          province: province.area_name,
          city: city?.area_name ?? [],
          district: district?.area_name ?? [],
          location: locationText(pointOf(area)),
        },
      ],
    })
  })
  .get('/v5/place/text', (c) => {
    const { region = '', keywords = '', city_limit } = c.req.query()
    // Only a municipality is a province and a city.
    if (city_limit === 'true' && /(省|自治区)$/.test(region)) return answerPlaces(c, [])
    const area = areaIn(region) ?? areaIn(keywords) ?? areas[0]!
    const within = districtsIn([area]).flatMap((district) => [office(district), ...placesAround(pointOf(district), 1)])
    return answerPlaces(c, city_limit === 'true' ? within : [...within, ...districtsIn(areas).map(office)])
  })
  .get('/v5/place/around', (c) => {
    const [lng, lat] = (c.req.query('location') ?? '').split(',').map(Number)
    return answerPlaces(c, lng && lat ? placesAround([lng, lat], Number(c.req.query('radius') ?? 5000) / 1000) : [])
  })
  .get('/tiles/:z/:x/:y', (c) => {
    const { z, x, y } = c.req.param()
    return drawn(c, drawTile(Number(z), Number(x), Number(y)))
  })
  .get('/v3/staticmap', (c) => {
    const { location = '', markers = '', size = '355*220' } = c.req.query()
    const pins = markers.split(':')[1] || location
    const [width = 355, height = 220] = size.split('*').map(Number)
    return drawn(
      c,
      drawStill(
        pins.split(';').map((pin) => pin.split(',').map(Number) as Point),
        [width, height],
      ),
    )
  })
