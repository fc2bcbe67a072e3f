import { shallowRef } from 'vue'
import { takeFailure, type ApiFailure } from '@/api/failure'
import { useRecovery } from './useRecovery'

/**
 * For what a page shows beside its record or its list. A failure is nobody's news: what was there stays,
 * and the rest loads by itself once there is a network, or a login.
 */
export function useSideLoad<Args extends unknown[]>(load: (...args: Args) => Promise<unknown>) {
  const failure = shallowRef<ApiFailure>()
  let latest: Args

  async function run(...args: Args) {
    latest = args
    failure.value = undefined
    try {
      await load(...args)
    } catch (error) {
      const taken = takeFailure(error)
      if (args === latest) failure.value = taken
    }
  }

  useRecovery(
    () => failure.value,
    () => run(...latest),
  )
  return run
}
