import type { Point } from '@/api/types/values'

const CLOSEST = 16

/** The middle of these points, and the closest zoom at which even a map of 256 pixels shows all of them. */
export function sightOf(points: Point[]) {
  const middleOf = (values: number[]) => {
    const [least, most] = [Math.min(...values), Math.max(...values)]
    return { middle: (least + most) / 2, span: most - least }
  }
  const lng = middleOf(points.map((point) => Number(point.lng)))
  const lat = middleOf(points.map((point) => Number(point.lat)))
  // At zoom 0 the 256 pixels are the whole world, which maps stretch towards its poles.
  const span = Math.max(lng.span, lat.span / Math.cos((lat.middle * Math.PI) / 180))
  return { centre: { lng: lng.middle, lat: lat.middle }, zoom: Math.min(CLOSEST, Math.floor(Math.log2(360 / span))) }
}
