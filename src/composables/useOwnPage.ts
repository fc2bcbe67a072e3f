import { computed, watch, type Ref } from 'vue'
import { ownPage } from '@/utils/hosts'
import { reopenPage } from '@/utils/navigate'
import { noteOwner } from '@/utils/user'

/** A page is its member's: over another it shows nothing, and opens anew as soon as it is in sight. Gives whether it is. */
export function useOwnPage(isInSight: Ref<boolean>) {
  const isForeign = computed(noteOwner())
  const page = ownPage()
  watch(
    () => isForeign.value && isInSight.value,
    (isWrong) => isWrong && reopenPage(page),
  )
  return computed(() => !isForeign.value)
}
