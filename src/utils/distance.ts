/** A place in GCJ-02; empty or 0 while unknown. */
export interface Point {
  lat: number | string
  lng: number | string
}

const EARTH_M = 6_371_000
const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180

/** As the crow flies. */
export function metresBetween(one: Point, other: Point) {
  const [from, to] = [radians(one.lat), radians(other.lat)]
  const half = (angle: number) => Math.sin(angle / 2) ** 2
  const arc = half(to - from) + Math.cos(from) * Math.cos(to) * half(radians(other.lng) - radians(one.lng))
  return 2 * EARTH_M * Math.asin(Math.sqrt(arc))
}

/** "350m", "1.20km", '' for none. */
export function distanceText(metres: number | undefined) {
  if (!metres) return ''
  return metres < 1000 ? `${metres.toFixed(0)}m` : `${(metres / 1000).toFixed(2)}km`
}
