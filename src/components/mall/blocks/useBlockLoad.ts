import { inject, onMounted, type InjectionKey } from 'vue'
import { useSideLoad } from '@/composables/records/useSideLoad'

/** Tells the place of a block what it waits for. */
export const awaitedLoads: InjectionKey<Promise<unknown>[]> = Symbol('awaited loads')

/** What a block shows beside its settings: loaded with it. */
export function useBlockLoad(load: () => Promise<unknown>) {
  const awaited = inject(awaitedLoads)
  const run = useSideLoad(load)
  onMounted(() => {
    const first = run()
    awaited?.push(first)
  })
  return run
}
