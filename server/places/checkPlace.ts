import { fail } from '../core/handle'
import type { Fields } from '../core/request'
import { areaById } from './areas'

const LEVELS = ['province_id', 'city_id', 'area_id']

/** Refuses a place whose city lies in another province, or whose district in another city. */
export function checkPlace(fields: Fields) {
  // A won bid names its city as the province, too.
  if ('base_pro' in fields) return
  // A filing names its city as the district, too.
  const levels = 'pro' in fields ? LEVELS.slice(0, 2) : LEVELS
  for (const name of Object.keys(fields).filter((each) => each.endsWith('province_id'))) {
    const prefix = name.slice(0, -'province_id'.length)
    const ids = levels.map((level) => Number(fields[prefix + level]) || 0)
    const isWrong = ids.some(
      (id, level) => id && (areaById.get(id)?.area_deep !== level + 1 || (level && areaById.get(id)!.area_parent_id !== ids[level - 1])),
    )
    if (isWrong) fail(100, '所选地区有误，请重新选择')
  }
}
