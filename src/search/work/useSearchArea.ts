import { roles } from '@/components/recruit/roles'
import { useLocation } from '@/composables/member/useLocation'
import { readStored, removeStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import type { RoleNumber } from '@/store/status'
import type { ChosenArea } from '@/utils/areas'

/** Where a search begins. */
export function useSearchArea() {
  const loc = useLocStore()
  const { getposition } = useLocation()

  /** The city that the member was found in since the app's start. */
  function located(): ChosenArea | undefined {
    const place = readStored('locCityId')
    return loc.isHere && place ? { area_id: place.cityId, area_name: place.city } : undefined
  }

  /** The area of an earlier search that is repeated, else the one chosen on the job board. */
  function remembered(role: RoleNumber): ChosenArea | undefined {
    const repeated = role === 2 && readStored('searchCity')
    removeStored('searchCity')
    return (repeated || readStored(roles[role].cityKey) || [])[0]
  }

  return {
    known: (role: RoleNumber) => remembered(role) ?? located(),
    locate: () => getposition().then(located, () => undefined),
    /** From where distances are told. */
    point: () => (loc.isHere ? loc.locMes?.loc : undefined),
  }
}
