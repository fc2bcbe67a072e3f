import { type Context, Hono } from 'hono'
import { type Area, areaById, areaLine, areaPoints, areas, type Point } from './areas'
import { streets } from './streets'

const landmarks = ['万达广场', '中央公园小区', '建筑产业园', '科技大厦', '第一人民医院', '汽车客运站', '实验小学',
  '建材市场', '体育中心', '市民中心', '国际会展中心', '滨河花园小区', '商贸城', '物流园']

const locationText = ([lng, lat]: Point) => `${lng.toFixed(6)},${lat.toFixed(6)}`

const pointOf = (area: Area) => areaPoints.get(area.area_id)!

function nearest(areas: Area[], [lng, lat]: Point) {
  const distance = (area: Area) => Math.hypot(pointOf(area)[0] - lng, pointOf(area)[1] - lat)
  return areas.reduce((best, area) => (distance(area) < distance(best) ? area : best))
}

const districtAt = (point: Point) => nearest(nearest(areas.flatMap((province) => province.children), point).children, point)

/** The landmarks of a district, around a point in it. */
function placesAround([lng, lat]: Point, district: Area) {
  const { province, city } = areaLine(district.area_id)
  return landmarks.map((name, index) => ({
    id: `B${district.area_id}${index}`,
    name: district.area_name + name,
    address: `${streets[(district.area_id + index) % streets.length]}${18 + index * 7}号`,
    location: locationText([lng + Math.sin(index) * index * 0.0015, lat + Math.cos(index) * index * 0.0015]),
    pname: province.area_name,
    cityname: city?.area_name,
    adname: district.area_name,
  }))
}

/** The area that an address names most exactly. */
function areaIn(address: string) {
  const hits = (area: Area) => Object.values(areaLine(area.area_id)).filter((each) => address.includes(each?.area_name)).length
  const best = [...areaById.values()].reduce((found, area) => (hits(area) > hits(found) ? area : found))
  return hits(best) > 0 ? best : undefined
}

const answer = (c: Context, payload: object) => c.json({ status: '1', info: 'OK', infocode: '10000', ...payload })

function answerPlaces(c: Context, places: ReturnType<typeof placesAround>) {
  const { keywords = '', page_num = '1', page_size = '10' } = c.req.query()
  const found = places.filter((place) => (place.name + place.address).includes(keywords))
  const end = Number(page_num) * Number(page_size)
  return answer(c, { pois: found.slice(end - Number(page_size), end) })
}

/** The map web service: the four look-ups that the app makes, and its still map. */
export const map = new Hono()
  .get('/v3/geocode/regeo', (c) => {
    const [lng, lat] = (c.req.query('location') ?? '').split(',').map(Number)
    if (!lng || !lat) return c.json({ status: '0', info: 'INVALID_PARAMS', infocode: '20000' })
    const pois = placesAround([lng, lat], districtAt([lng, lat]))
    const [{ pname, cityname, adname, address, name }] = pois
    const addressComponent = {
      province: pname,
      // The service names no city where the province is one.
      city: cityname === pname ? [] : cityname,
      district: adname,
      streetNumber: { street: address.replace(/\d+号/, ''), number: address.replace(/\D+/, '') },
    }
    const formatted_address = [pname, addressComponent.city, adname, address, name].flat().join('')
    return answer(c, { regeocode: { formatted_address, addressComponent, pois } })
  })
  .get('/v3/geocode/geo', (c) => {
    const area = areaIn(c.req.query('address') ?? '')
    if (!area) return answer(c, { geocodes: [] })
    const { province, city, district } = areaLine(area.area_id)
    return answer(c, {
      geocodes: [{
        province: province.area_name,
        city: city?.area_name ?? [],
        district: district?.area_name ?? [],
        location: locationText(pointOf(area)),
      }],
    })
  })
  .get('/v5/place/text', (c) => {
    const area = areaIn(c.req.query('region') ?? '') ?? areas[0]
    const districts = [area, ...area.children, ...area.children.flatMap((child) => child.children)]
    return answerPlaces(c, districts.filter(({ area_deep }) => area_deep === 3)
      .flatMap((district) => placesAround(pointOf(district), district)))
  })
  .get('/v5/place/around', (c) => {
    const [lng, lat] = (c.req.query('location') ?? '').split(',').map(Number)
    return answerPlaces(c, lng && lat ? placesAround([lng, lat], districtAt([lng, lat])) : [])
  })
  .get('/v3/staticmap', (c) => {
    const [width, height] = (c.req.query('size') ?? '355*220').split('*').map(Number)
    return c.body(drawMap(width, height), 200, { 'Content-Type': 'image/svg+xml' })
  })

function drawMap(width: number, height: number) {
  const road = (path: string, size: number) => `<path d="${path}" stroke="#fff" stroke-width="${size}" fill="none"/>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 355 220" width="${width}" height="${height}"
  preserveAspectRatio="xMidYMid slice"><rect width="355" height="220" fill="#eef0ea"/>
<path d="M0 170C90 150 130 205 220 185S320 160 355 175V220H0Z" fill="#b9dcf2"/>
<rect x="205" y="20" width="95" height="55" rx="8" fill="#cfe8c3"/><rect x="30" y="95" width="60" height="40" rx="6" fill="#cfe8c3"/>
${road('M0 80H355', 12)}${road('M120 0V220', 12)}${road('M0 145L355 120', 7)}${road('M250 80V220', 7)}${road('M40 0V80', 6)}
<path d="M177 116c-14-18-20-27-20-37a20 20 0 0 1 40 0c0 10-6 19-20 37Z" fill="#0658e5"/><circle cx="177" cy="79" r="8" fill="#fff"/></svg>`
}
