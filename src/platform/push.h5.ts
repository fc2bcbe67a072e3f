import { unavailable, type Outcome } from './outcome'
import type { PushNotice } from './push'

export const registerPush = async (_userID: string): Promise<Outcome> => unavailable
export const stopPush = async (): Promise<Outcome> => unavailable

/** Browsers get no notices; a test taps one with `dispatchEvent(new CustomEvent('notice-tapped', { detail }))`. */
export function onNoticeTapped(listener: (notice: PushNotice) => void) {
  window.addEventListener('notice-tapped', (event) => listener((event as CustomEvent<PushNotice>).detail))
}
