import { onShow, onUnload } from '@dcloudio/uni-app'
import { loadAreas } from '@/app/areas'
import { useLocation } from '@/composables/useLocation'
import { useLocStore } from '@/store/loc'
import { cityOf, findProvinceCity, type AreaEntry } from '@/utils/areas'

/** Offers the district that the member is in; a page that knows no place yet looks for it by itself. */
export function useLocatedArea(isWanted: () => boolean, pick: (area: AreaEntry) => void) {
  const loc = useLocStore()
  const { getposition } = useLocation()
  let left = false
  onUnload(() => (left = true))

  async function pickLocated() {
    if (!loc.locMes?.district) return
    const { province, district } = loc.locMes
    const area = findProvinceCity(await loadAreas(), province, cityOf(loc.locMes), district)
    if (area && !left) pick(area)
  }

  /** The member has been told by then why it failed, if they wanted it. */
  const locate = (wanted: boolean) => getposition({ wanted }).then(pickLocated, () => {})

  onShow(() => {
    if (isWanted() && !loc.locMes) locate(false)
  })

  return { loc, pickLocated, locate: () => locate(true) }
}
