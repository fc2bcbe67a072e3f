import type { MapPlace } from '@/api/map'
import type { Point } from '@/api/types/values'
import { advancedRemoveDuplicates } from '@/utils/address'
import { cityOf, findIdByName, type AreaEntry, type ChosenArea } from '@/utils/areas'

/** A place on the map, with the areas that it lies in. */
export interface Place extends Point {
  /** Of the building, estate or site. */
  name: string
  /** Street and number. */
  address: string
  province: string
  city: string
  district: string
  /** Ids of these three in the area tree; empty for what the tree lacks. */
  province_id: number | ''
  city_id: number | ''
  area_id: number | ''
}

/** "山东省济南市历下区锦绣花园小区": each area once, whatever the place's own name repeats. */
export const fullAddress = ({ province, city, district, name }: Pick<Place, 'province' | 'city' | 'district' | 'name'>) =>
  advancedRemoveDuplicates(province + city + district + name)

/** The same with street and number, for who has to find the door. */
export const streetAddress = (place: Place) => fullAddress({ ...place, name: place.address || place.name })

type Ids = Pick<Place, 'province_id' | 'city_id' | 'area_id'>

/** By the place's names; the area that the user has searched in stands in for a district that the tree lacks. */
function idsOf(tree: AreaEntry[], { pname, adname }: MapPlace, city: string, searched?: ChosenArea): Ids {
  const found = findIdByName(tree, pname, city, adname) ?? findIdByName(tree, pname, city)
  if (searched?.city_id && !found?.districtId && (!found || found.cityId === searched.city_id)) {
    return { province_id: searched.province_id ?? '', city_id: searched.city_id, area_id: searched.county_id ?? '' }
  }
  return { province_id: found?.provinceId ?? '', city_id: found?.cityId ?? '', area_id: found?.districtId ?? '' }
}

/** The areas that it lies in, as other places name them. */
export const areasOf = ({ pname, cityname, adname }: MapPlace) => ({ province: pname, city: cityname, district: adname })

/** What the map service has found, as a place of the area tree. */
export function placeOf(found: MapPlace, tree: AreaEntry[], searched?: ChosenArea): Place {
  const city = cityOf(areasOf(found))
  const [lng = '', lat = ''] = found.location.split(',')
  return {
    name: found.name,
    address: found.address,
    province: found.pname,
    city,
    district: found.adname,
    ...idsOf(tree, found, city, searched),
    lng,
    lat,
  }
}
