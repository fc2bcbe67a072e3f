import { areaTree } from '@/app/areas'
import { pickArea } from '@/components/form/pickArea'
import { mall } from '@/mall/api'
import type { AreaStep } from '@/mall/endpoints/addresses'
import { findProvinceCity, type ChosenArea } from '@/utils/areas'

/** Province, city and district at least. */
export const COMPLETE = 3

/** The area of these names, from the province down, as the mall's server knows it; "北京市北京市东城区" is written so by maps. */
export const findArea = async (names: (string | undefined)[]) =>
  (await mall.addresses.getCityList({ address: names.map((name) => name ?? '').join('/') })).result ?? []

export const areaOf = ({ province, city, county }: ChosenArea) => findArea([province, city || province, county])

/** Lets the user choose one, if they will, beginning where `known` lies. */
export async function chooseArea(known: AreaStep[]) {
  const [province = '', city = '', district = ''] = known.map(({ label }) => label)
  const area = await pickArea(findProvinceCity(areaTree(), province, city, district), '选择所在地区')
  return area && areaOf(area)
}

export const nameOf = (area: AreaStep[]) => area.map(({ label }) => label).join('/')
