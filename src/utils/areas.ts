/** A node of the area tree, and an entry of every list of chosen areas. */
export interface AreaEntry {
  area_id: number
  area_name: string
  area_parent_id: number
  /** 1 province, 2 city, 3 district. */
  area_deep: number
  merger_name: string
  country: string
  province: string
  city: string
  county: string
  province_id?: number
  city_id: number | ''
  county_id: number | ''
  children?: AreaEntry[]
}

/** An entry of a list of chosen areas; older versions of the app stored less of it. */
export type ChosenArea = Pick<AreaEntry, 'area_id' | 'area_name'> & Partial<AreaEntry>

/** A located place, with the map service's names; `loc` is GCJ-02. */
export interface LocatedPlace {
  province: string
  /** None in a municipality, nor above a county that lies right below its province. */
  city: string
  /** None in the few cities without districts. */
  district: string
  loc: { lng: number; lat: number }
}

/** The areas that a located place lies in. */
export interface LocatedArea {
  province: string
  provinceId: number
  city: string
  cityId: number
  district: string
  /** Empty for a whole city. */
  districtId: number | ''
}

/** Where the app looks while it knows nothing of the user's place. */
export const BEIJING = { area_id: 2, area_name: '北京市', lng: '116.397455', lat: '39.909187' }

interface AreaIds {
  provinceId: number
  /** The city above a matched district, also when the given city is a district itself. */
  cityId: number
  districtId: number | ''
  cityName: string
}

/** The ids of the place that an address names. An empty district asks for the whole city. */
export function findIdByName(tree: AreaEntry[], provinceName: string, cityName: string, districtName?: string): AreaIds | null {
  for (const province of tree) {
    if (province.area_name.trim() !== provinceName) continue
    for (const city of province.children ?? []) {
      const isCity = city.area_name.trim() === cityName
      for (const district of city.children ?? []) {
        const name = district.area_name.trim()
        if (!isCity && name !== cityName) continue
        if (districtName && name !== districtName) continue
        return {
          provinceId: province.area_id,
          cityId: district.area_parent_id,
          districtId: districtName ? district.area_id : '',
          cityName: isCity || districtName ? city.area_name : '',
        }
      }
    }
  }
  return null
}

const named = (areas: AreaEntry[] | undefined, name: string) => areas?.find((area) => area.area_name.trim() === name.trim())

/** The district of that name path, or the city where none is named; nothing for what the tree lacks. */
export function findProvinceCity(tree: AreaEntry[], province: string, city: string, district: string) {
  const found = named(named(tree, province)?.children, city)
  return district ? named(found?.children, district) : found
}

type PlaceNames = Pick<LocatedPlace, 'province' | 'city' | 'district'>

/** As the area tree has it: a municipality is its own city, and so is a county right below its province. */
export const cityOf = ({ province, city, district }: PlaceNames) => (province.endsWith('市') ? province : city || district)

/** What the user calls it. */
export const placeName = ({ province, city, district }: PlaceNames) => district || city || province

/** The smallest area of the tree that a located place lies in, but not a whole province. */
export function areaOfPlace(tree: AreaEntry[], place: PlaceNames) {
  const province = named(tree, place.province)
  const city = named(province?.children, cityOf(place))
  return named(city?.children, place.district) ?? city
}

/** "全济南市" stands for the whole of 济南市. */
export const areaLabel = (name: string) => name.replace(/^全/, '')

/** "山东省济南市历下区"; a municipality is named once. */
export const areaText = ({ province = '', city = '', county = '', area_name }: ChosenArea) =>
  [...new Set([province, city, county])].join('') || area_name
