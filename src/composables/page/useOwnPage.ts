import { computed, watch, type Ref } from 'vue'
import { reopenPage } from '@/navigation/navigate'
import { ownPage } from '@/screen/hosts'
import { noteOwner } from '@/storage/user'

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
