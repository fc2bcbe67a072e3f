import { openPage } from '@/utils/navigate'
import type { Place } from './place'

let answer: (place?: Place) => void = () => {}

/** Lets the user pick a place on the map, from `start` on; gives nothing when they go back without one. */
export function pickPlace(start: Partial<Place> = {}, title?: string): Promise<Place | undefined> {
  const { lng = '', lat = '', city, district, name } = start
  const known = lng && lat ? { longitude: lng, latitude: lat, city, cityText: district, address_name: name } : {}
  return new Promise((resolve) => {
    answer()
    answer = resolve
    openPage('recruit/hireEmployees/hireSelectmap/selectmap', { title, ...known })
  })
}

/** Ends the pick: what the page that was opened for it calls. */
export function handPlace(place?: Place) {
  answer(place)
  answer = () => {}
}
