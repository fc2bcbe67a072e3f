import { pickArea } from '@/components/form/pickArea'
import { mall } from '@/mall/api'
import type { AreaStep } from '@/mall/endpoints/addresses'

/** Province, city and district at least. */
export const COMPLETE = 3

/** The area of these names, from the province down, as the mall's server knows it; "北京市北京市东城区" is written so by maps. */
export const findArea = async (names: (string | undefined)[]) =>
  (await mall.addresses.getCityList({ address: names.map((name) => name ?? '').join('/') })).result ?? []

/** Lets the user choose one, if they will. */
export async function chooseArea() {
  const area = await pickArea(undefined, '选择所在地区')
  return area && findArea([area.province, area.city || area.province, area.county])
}

export const nameOf = (area: AreaStep[]) => area.map(({ label }) => label).join('/')
