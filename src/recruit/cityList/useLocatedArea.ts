import { onShow, onUnload } from '@dcloudio/uni-app'
import { loadAreas } from '@/app/areas'
import { useLocation } from '@/composables/member/useLocation'
import { useLocStore } from '@/store/loc'
import { cityOf, findProvinceCity, type AreaEntry } from '@/utils/areas'

interface Options {
  /** Whether the page asks for it. */
  isWanted: () => boolean
  /** Whether the member is already looking for another. */
  isChoosing: () => boolean
  pick: (area: AreaEntry) => void
}

/** Offers the district that the member is in; a page that knows no place yet looks for it, and takes it, by itself. */
export function useLocatedArea({ isWanted, isChoosing, pick }: Options) {
  const loc = useLocStore()
  const { getposition } = useLocation()
  let left = false
  onUnload(() => (left = true))

  async function pickLocated() {
    if (!loc.locMes) return
    const { province, district } = loc.locMes
    const area = findProvinceCity(await loadAreas(), province, cityOf(loc.locMes), district)
    if (area && !left) pick(area)
  }

  const pickUnlessChoosing = () => (isChoosing() ? undefined : pickLocated())

  onShow(() => {
    if (isWanted() && !loc.locMes) getposition().then(pickUnlessChoosing, () => {})
  })

  return {
    loc,
    pickLocated,
    /** The member has been told by then why it failed. */
    locate: () => getposition({ wanted: true }).then(pickLocated, () => {}),
  }
}
