import { api } from '@/api'
import { needResult } from '@/api/answers'
import type { AreaNode } from '@/api/types/area'
import { readStored, writeStored } from '@/storage/storage'
import type { AreaEntry } from '@/utils/areas'
import { once } from '@/utils/once'

/** The stored tree: provinces with their cities with their districts. Large: keep it out of reactive state. */
export const areaTree = () => readStored('cityList') ?? []

/** Fetches the area tree, once in a run, and stores it: whole, and as provinces with their cities. */
export const refreshAreas = once(async () => {
  const provinces = needResult(await api.common.areaList.post({ deep: 1 }))
  const stored = areaTree()
  // It changes once in years, and writing it holds up a slow phone for a second.
  if (stored.length && isKnown(provinces, stored)) return stored
  const tree = provinces.map((province) => describe(province))
  writeStored('cityList', tree)
  writeStored('cooCity', provinces.map(withCities))
  return tree
})

/** Whether the described areas say what the server says now. */
function isKnown(areas: AreaNode[], stored: AreaEntry[] = []): boolean {
  return (
    areas.length === stored.length &&
    areas.every((area, index) => {
      const known = stored[index]!
      const keys = Object.keys(area) as (keyof AreaNode)[]
      return keys.every((key) => key === 'children' || area[key] === known[key]) && isKnown(area.children ?? [], known.children)
    })
  )
}

/** The stored area tree; a fresh one while there is none. */
export async function loadAreas() {
  const stored = areaTree()
  return stored.length ? stored : refreshAreas()
}

/** Adds to an area and all in it the names and ids of the areas around them; `above` runs from the province. */
export function describe(area: AreaNode, above: number[] = []): AreaEntry {
  const [country = '', province = '', city = '', county = ''] = (area.merger_name ?? '').split(',')
  const path = [...above, area.area_id]
  const [province_id, city_id = '', county_id = ''] = path
  const children = area.children?.map((child) => describe(child, path))
  // There are thousands, and spreading them takes ten times as long.
  return Object.assign(
    {},
    area,
    { country, province, city, county, city_id, county_id },
    above.length > 0 && { province_id },
    children && { children },
  )
}

/** A province with its cities; one that is a city itself stands alone. */
export function withCities(province: AreaNode) {
  const cities = province.children ?? []
  const isCity = cities[0]?.area_name === province.area_name
  return { ...bare(province), ...(cities.length > 0 && !isCity && { children: cities.map(bare) }) }
}

function bare({ area_id, area_name, area_parent_id }: AreaNode) {
  return { area_id, area_name, area_parent_id }
}
