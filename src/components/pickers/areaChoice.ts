import type { AreaEntry, ChosenArea } from '@/utils/areas'

export const MOST_AREAS = 3

/** "全济南市": the whole of an area, offered beside its parts. It has the area's own id. */
export const wholeOf = (area: AreaEntry): AreaEntry => ({ ...area, area_name: `全${area.area_name ?? ''}` })

/** What a province offers: all of it, then its cities. A municipality is its own only city. */
export function citiesOf(province: AreaEntry, citiesOnly = false) {
  const cities = province.children ?? []
  return citiesOnly || province.area_name?.includes('市') ? cities : [wholeOf(province), ...cities]
}

/** A city as a whole, then its districts. */
export const districtsOf = (city: AreaEntry) => [wholeOf(city), ...(city.children ?? [])]

/** The area of that id with those around it, the province first; empty when the tree lacks it. */
export function pathTo(tree: AreaEntry[], id: number | undefined): AreaEntry[] {
  for (const area of tree) {
    if (area.area_id === id) return [area]
    const below = pathTo(area.children ?? [], id)
    if (below.length) return [area, ...below]
  }
  return []
}

const idsIn = (area: AreaEntry): number[] => (area.children ?? []).flatMap((part) => [part.area_id, ...idsIn(part)])

/** An area as callers get it, without the tree below it. */
export function entryOf(area: AreaEntry): AreaEntry {
  const { children: _, ...entry } = area
  return entry
}

/** Takes a chosen area back; a new one takes the place of all areas that hold it or lie in it. */
export function toggleArea(chosen: ChosenArea[], area: AreaEntry) {
  const others = chosen.filter(({ area_id }) => area_id !== area.area_id)
  if (others.length < chosen.length) return others
  const related = new Set([area.province_id, area.city_id, ...idsIn(area)])
  return [...others.filter(({ area_id }) => !related.has(area_id)), entryOf(area)]
}
