import { nextTick } from 'vue'
import { whenShown } from '@/composables/records/useChanges'
import type { Tab } from './tabs'

/** For the pages that show one tab of the mall alone: gives its ref, and tells it of every show. */
export function useTabPage() {
  let tab: Tab | undefined
  whenShown(() => nextTick(() => tab?.onShow_parent()))
  return (shown: unknown) => void (tab = (shown as Tab | null) ?? undefined)
}
