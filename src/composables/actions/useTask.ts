import { ref } from 'vue'
import { askLoginForTap } from '@/app/session'
import { noteTopPage } from '@/navigation/navigate'
import { noteTap } from '@/screen/taps'

type Next = (() => unknown) | void

/**
 * Work that a tap begins, one at a time. It gives what is to follow, a page that opens for instance:
 * that comes only while the page of the tap is still on top.
 */
export function useTask<Given extends unknown[]>(work: (...given: Given) => Promise<Next>) {
  const busy = ref(false)

  async function run(...given: Given) {
    if (busy.value) return
    busy.value = true
    const isOnTop = noteTopPage()
    const rest = noteTap()
    try {
      const next = await work(...given)
      if (next && isOnTop()) next()
    } catch (error) {
      askLoginForTap(error)
      throw error
    } finally {
      busy.value = false
      rest()
    }
  }

  return { run, busy }
}
