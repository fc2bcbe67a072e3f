import { onShow } from '@dcloudio/uni-app'
import { computed, onMounted } from 'vue'
import { topPage } from '@/utils/hosts'
import { reopenPage } from '@/utils/navigate'
import { noteOwner } from '@/utils/user'

/** A page is its member's: over another it shows nothing and opens anew. Gives whether it is. */
export function useOwnPage() {
  const isForeign = noteOwner()
  let page: unknown
  onMounted(() => (page = topPage()))
  onShow(() => isForeign() && reopenPage(page))
  return computed(() => !isForeign())
}
