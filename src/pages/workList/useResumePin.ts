import { ref } from 'vue'
import { api } from '@/api'
import { isLoggedIn } from '@/app/session'
import { useSideLoad } from '@/composables/records/useSideLoad'
import { dateTime } from '@/utils/time'

/** Until when the member's resume stays on top of the employers' lists, in words. */
export function useResumePin() {
  const pinnedUntil = ref('')
  const loadPin = useSideLoad(async () => {
    pinnedUntil.value = ''
    if (!isLoggedIn()) return
    const { result } = await api.index.countdown()
    pinnedUntil.value = result?.resume ? dateTime(result.resume) : ''
  })
  return { pinnedUntil, loadPin }
}
