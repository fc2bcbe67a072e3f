import { computed, ref, watch } from 'vue'
import { useLocation } from '@/composables/useLocation'
import { gotoAppPermissionSetting } from '@/platform/permission'
import { useLocStore } from '@/store/loc'
import { readStored, writeStored } from '@/utils/storage'

/** Where the member is: asked for once they have allowed it, else offered in a banner. */
export function useBoardLocation(onMoved: () => void) {
  const loc = useLocStore()
  const { getposition } = useLocation()
  const dismissed = ref(Boolean(readStored('indexLocPop')))

  watch(
    () => loc.locMes && `${loc.locMes.province}${loc.locMes.city}${loc.locMes.district}`,
    (district) => {
      if (!district) return
      dismissed.value = true
      onMoved()
    },
  )

  return {
    /** The banner shows until the member answers it. */
    asks: computed(() => !dismissed.value),
    dismiss: () => (dismissed.value = true),

    async allow() {
      try {
        await getposition()
        dismissed.value = true
        writeStored('indexLocPop', true)
      } catch {
        gotoAppPermissionSetting()
      }
    },

    locateIfAllowed() {
      if (!readStored('indexLocPop')) return
      dismissed.value = true
      if (!readStored('locMes')) getposition().catch(() => {})
    },
  }
}
