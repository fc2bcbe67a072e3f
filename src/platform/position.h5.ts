import { chinesePoint } from './chinesePoint'
import type { Outcome } from './outcome'
import type { Point } from './position'

const FIX_MS = 20_000

export function currentPosition(): Promise<Outcome<Point>> {
  return new Promise((resolve) => {
    if (!navigator.geolocation) return resolve({ state: 'unavailable' })
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ state: 'done', value: chinesePoint(coords) }),
      ({ code, PERMISSION_DENIED, message }) => resolve({ state: code === PERMISSION_DENIED ? 'refused' : 'failed', reason: message }),
      { timeout: FIX_MS },
    )
  })
}
