import { locationOf, map, type MapPlace } from '@/api/map'
import type { Point } from '@/api/types/values'

interface Search {
  text: string
  /** The middle of the map, and the areas that it lies in as far as they are known. */
  centre: Point
  city: string
  district: string
  /** The city or the province that the user has chosen: it counts, wherever the map stands. */
  region: string
  /** Without a place of that name, those around the middle will do. */
  orAny?: boolean
}

/** Asks for a page of places, from 1. */
export type Way = (page: number) => Promise<MapPlace[]>

/** How to search: the ways follow each other until one finds something. */
export function waysOf({ text, centre, city, district, region, orAny }: Search): Way[] {
  const within =
    (area: string, keywords: string): Way =>
    (page) =>
      map.placeText({ region: area, keywords, page })
  const around =
    (keywords: string): Way =>
    (page) =>
      map.placeAround({ location: locationOf(centre), keywords, page })

  if (region) {
    // The service can be kept to a city; a province it knows by the words alone.
    const isProvince = /(省|自治区)$/.test(region)
    return [within(isProvince ? '' : region, text.startsWith(region) ? text : region + text)]
  }

  return [
    around(text || district),
    // Without an area the service looks in the whole country.
    ...(district || text ? [within(city || district, district + text)] : []),
    ...(orAny ? [around('')] : []),
  ]
}

/** The service also answers stubs, which name no place that could be picked. */
const FEWEST_FIELDS = 10
export const isPlace = (found: MapPlace) => Boolean(found.location) && Object.keys(found).length >= FEWEST_FIELDS

export function pointOf({ location }: MapPlace): Point {
  const [lng = '', lat = ''] = location.split(',')
  return { lng, lat }
}

/** "北京市朝阳区建设路12号": a municipality is named once. */
export const addressOf = ({ pname, cityname, adname, address }: MapPlace) => [...new Set([pname, cityname, adname])].join('') + address
