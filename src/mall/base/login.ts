import { openLogin } from '@/app/session'
import { useAppStore } from '@/store/app'
import { writeStored } from '@/utils/storage'

/** Ends the mall login alone, keeps the way back, and opens the login page. */
export function toLogin() {
  useAppStore().logout()
  const page = getCurrentPages().at(-1) as { $page?: { fullPath: string } } | undefined
  if (openLogin()) writeStored('login_back_url', page?.$page?.fullPath ?? '')
}
