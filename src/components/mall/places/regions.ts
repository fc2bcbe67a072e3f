import { mall } from '@/mall/api'
import type { ChosenArea } from '@/utils/areas'

/** The mall's ids of a chosen region, from the province down; 0 where it ends. */
export async function regionIds({ province, city, county }: Partial<Pick<ChosenArea, 'province' | 'city' | 'county'>>) {
  const ids = [0, 0, 0]
  let pid = 0
  for (const [level, name] of [province, city || province, county].entries()) {
    const { result } = name ? await mall.addresses.getAreaList({ pid }) : { result: null }
    const found = result?.find(({ label }) => label === name)
    if (!found) break
    pid = ids[level] = found.id
  }
  return { province: ids[0]!, city: ids[1]!, area: ids[2]! }
}
