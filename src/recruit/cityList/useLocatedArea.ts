import { onShow, onUnload } from '@dcloudio/uni-app'
import { loadAreas } from '@/app/areas'
import { useLocation } from '@/composables/useLocation'
import { useLocStore } from '@/store/loc'
import { findDistrict, type AreaEntry } from '@/utils/areas'

/** Offers the district that the member is in; a page that knows no place yet looks for it by itself. */
export function useLocatedArea(isWanted: () => boolean, pick: (area: AreaEntry) => void) {
  const loc = useLocStore()
  const { getposition } = useLocation()
  let left = false
  onUnload(() => (left = true))

  async function pickLocated() {
    if (!loc.locMes?.district) return
    const { province, city, district } = loc.locMes
    // The map service names no city in a municipality: its city has the province's name.
    const area = findDistrict(await loadAreas(), province, String(city) || province, district)
    if (area && !left) pick(area)
  }

  /** The member has been told by then why it failed, if they wanted it. */
  const locate = (wanted: boolean) => getposition({ wanted }).then(pickLocated, () => {})

  onShow(() => {
    if (isWanted() && !loc.locMes) locate(false)
  })

  return { loc, pickLocated, locate: () => locate(true) }
}
