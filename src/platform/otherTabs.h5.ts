import { pause } from '@/utils/time'

const SETTLE_MS = 500

/**
 * Another tab of the browser shares the storage: when it has logged in somebody else, or logged out, this page starts
 * anew with them. Nothing that it would still send reaches a server in their name.
 */
export function followOtherTabs(isReplaced: () => boolean) {
  /** Resolves when the same member is back: a new login first forgets the one before. */
  async function settle() {
    await pause(SETTLE_MS)
    if (!isReplaced()) return
    location.reload()
    await new Promise(() => {})
  }
  addEventListener('storage', () => isReplaced() && settle())
  const invoke = (options: object) => (isReplaced() ? settle().then(() => options) : undefined)
  for (const call of ['request', 'uploadFile']) uni.addInterceptor(call, { invoke })
}

export const isInSight = () => document.visibilityState === 'visible'

const turns = ['visibilitychange', 'focus', 'pointerdown']

/** Resolves when the user turns to this tab next. */
export const untilTurnedTo = () =>
  new Promise<void>((resolve) => {
    function look() {
      if (!isInSight()) return
      turns.forEach((turn) => removeEventListener(turn, look, true))
      resolve()
    }
    turns.forEach((turn) => addEventListener(turn, look, true))
  })
