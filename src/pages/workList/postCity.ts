import { areaTree } from '@/app/areas'
import { parseChineseAddress } from '@/utils/address'
import { findIdByName, type ChosenArea } from '@/utils/areas'
import type { PostTab } from './useBoardTabs'

/** The whole city of a post, where its workers are looked for; nothing while the area tree lacks it. */
export function cityOfPost({ address, city_value, city_text }: PostTab): ChosenArea | undefined {
  const { province = '' } = parseChineseAddress(address)
  const place = findIdByName(areaTree(), province, city_value, city_text)
  if (!place) return
  return {
    province,
    city: place.cityName,
    county: '',
    area_name: `全${place.cityName}`,
    area_id: place.cityId,
    province_id: place.provinceId,
    city_id: '',
    county_id: '',
    area_deep: 2,
    area_parent_id: place.provinceId,
  }
}
