import { openPage } from '@/navigation/navigate'
import type { Place } from './place'

let answer: (place?: Place) => void = () => {}

interface Wording {
  title?: string
  /** Why the phone is asked where it is. */
  content?: string
}

export const locateForPost = { content: '便于为您发布您的求职地点，否则无法使用该功能' }

/** Lets the user pick a place on the map, from `start` on; gives nothing when they go back without one. */
export function pickPlace(start: Partial<Place> = {}, wording: Wording = {}): Promise<Place | undefined> {
  const { lng = '', lat = '', city, district, name } = start
  const known = lng && lat ? { longitude: lng, latitude: lat, city, cityText: district, address_name: name } : {}
  return new Promise((resolve) => {
    answer()
    answer = resolve
    openPage('recruit/hireEmployees/hireSelectmap/selectmap', { ...wording, ...known })
  })
}

/** Ends the pick: what the page that was opened for it calls. */
export function handPlace(place?: Place) {
  answer(place)
  answer = () => {}
}
