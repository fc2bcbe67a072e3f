import { quietly } from '@/api/failure'
import { areaTree, loadAreas } from '@/app/areas'
import { entryOf, pathTo } from '@/components/pickers/areaChoice'
import { useLocation } from '@/composables/member/useLocation'
import { readStored } from '@/storage/storage'
import type { AreaEntry } from '@/utils/areas'

/** The city that the member is in, or was in when last located. */
export async function findLocatedCity(): Promise<AreaEntry | undefined> {
  // The ids of a place are found in the stored tree.
  await quietly(loadAreas())
  await useLocation()
    .getposition()
    .catch(() => {})
  const ids = readStored('locCityId')
  const city = ids && pathTo(areaTree(), ids.cityId).at(-1)
  return city ? entryOf(city) : undefined
}
