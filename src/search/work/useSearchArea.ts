import { roles } from '@/components/recruit/roles'
import type { ChosenArea } from '@/utils/areas'
import { useLocation } from '@/composables/useLocation'
import type { RoleNumber } from '@/store/indexStore'
import { useLocStore } from '@/store/loc'
import { readStored, removeStored } from '@/utils/storage'

/** Where a search begins. */
export function useSearchArea() {
  const loc = useLocStore()
  const { getposition } = useLocation()

  /** The city that the member was found in since the app's start. */
  function located() {
    const place = readStored('locCityId')
    if (!place || !loc.locMes) return
    const { lat, lng } = loc.locMes.loc
    const area: ChosenArea = { area_id: place.cityId, area_name: place.city }
    return { area, lat: String(lat), lng: String(lng) }
  }

  return {
    located,

    /** The area of an earlier search that is repeated, else the one chosen on the job board. */
    remembered(role: RoleNumber) {
      const repeated = role === 2 && readStored('searchCity')
      removeStored('searchCity')
      return (repeated || readStored(roles[role].cityKey) || [])[0]
    },

    /** Looks for the member, unless that has failed before: the job board offers another try. */
    async locate() {
      if (readStored('indexLocPop') === false) return
      try {
        await getposition()
      } catch {
        return
      }
      return located()
    },
  }
}
