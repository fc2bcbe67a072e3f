import { onShow } from '@dcloudio/uni-app'
import { onMounted } from 'vue'
import { useSideLoad } from '@/composables/records/useSideLoad'

/** What a block tells of the buyer: loaded with it, and anew whenever they come back, from a login too. */
export function useBuyersPart(load: () => Promise<unknown>) {
  const run = useSideLoad(load)
  onMounted(() => void run())
  onShow(() => void run())
  return run
}
