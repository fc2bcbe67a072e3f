import { computed, ref, watch } from 'vue'
import { useLocation } from '@/composables/member/useLocation'
import { readStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { useStatusStore } from '@/store/status'

/** Where the member is: looked for once they have allowed it, else offered in a banner. */
export function useBoardLocation(onFound: () => void) {
  const loc = useLocStore()
  const status = useStatusStore()
  const { getposition, hasRefused } = useLocation()
  const dismissed = ref(Boolean(readStored('indexLocPop')))

  watch(
    () => loc.isHere && loc.locMes,
    (place) => {
      if (!place) return
      dismissed.value = true
      onFound()
    },
  )

  /** What failed for want of a network is tried again with the next one. */
  watch(
    () => status.isNet,
    (isNet) => isNet && locateIfAllowed(),
  )

  /** The banner comes back when the app no longer may. */
  function locateIfAllowed() {
    const wasAllowed = readStored('indexLocPop')
    if (wasAllowed === undefined || loc.isHere) return
    getposition().catch(() => {
      if (wasAllowed && hasRefused()) dismissed.value = false
    })
  }

  return {
    /** The banner shows until the member answers it. */
    asks: computed(() => !dismissed.value),
    dismiss: () => (dismissed.value = true),
    /** For a tap that wants it. */
    locate: () => getposition({ wanted: true }),
    locateIfAllowed,
  }
}
