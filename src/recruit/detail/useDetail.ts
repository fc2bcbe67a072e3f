import { ref, shallowRef } from 'vue'
import { ApiFailure } from '@/api/failure'

/** The record that a page is about. The screen keeps the last one until a newer has arrived. */
export function useDetail<Key, Detail extends object>(load: (key: Key) => Promise<Detail>) {
  const detail = shallowRef<Detail>()
  const failed = ref(false)
  let newest = 0

  return {
    detail,
    failed,
    /** Resolves to whether the record reached the screen: not when it failed or a newer load overtook it. */
    async show(key: Key) {
      const mine = ++newest
      failed.value = false
      try {
        const answer = await load(key)
        if (mine !== newest) return false
        detail.value = answer
        return true
      } catch (error) {
        if (!(error instanceof ApiFailure)) throw error
        if (mine === newest) failed.value = true
        return false
      }
    },
  }
}
