import type { Field } from '../core/fields'
import type { Point } from './areas'

/** Where the user is; null while unknown. */
export const pointOf = ({ lng, lat }: { lng?: Field; lat?: Field }): Point | null =>
  Number(lng) && Number(lat) ? [Number(lng), Number(lat)] : null

/** Kilometres, on a globe small enough for two decimals. */
export function distanceBetween([lng, lat]: Point, [otherLng, otherLat]: Point) {
  const degree = 111.2
  const east = (lng - otherLng) * Math.cos(((lat + otherLat) * Math.PI) / 360)
  return Math.round(Math.hypot(east, lat - otherLat) * degree * 100) / 100
}
