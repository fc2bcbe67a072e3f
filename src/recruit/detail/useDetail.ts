import { onScopeDispose, ref, shallowRef } from 'vue'
import { ApiFailure } from '@/api/failure'

/** The record that a page is about. The screen keeps the last one until a newer has arrived. */
export function useDetail<Key, Detail extends object>(load: (key: Key) => Promise<Detail>) {
  const detail = shallowRef<Detail>()
  /** Why the newest load failed, for the user. */
  const failure = ref('')
  let newest = 0
  let left = false
  onScopeDispose(() => (left = true))

  return {
    detail,
    failure,
    /** Resolves to whether the record reached the screen: not when it failed, came late or the page was left. */
    async show(key: Key) {
      const mine = ++newest
      const isAwaited = () => mine === newest && !left
      failure.value = ''
      try {
        const answer = await load(key)
        if (isAwaited()) detail.value = answer
        return isAwaited()
      } catch (error) {
        if (!(error instanceof ApiFailure)) throw error
        if (isAwaited()) failure.value = error.message
        return false
      }
    },
  }
}
