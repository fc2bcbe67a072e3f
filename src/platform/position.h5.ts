import gcoord from 'gcoord'
import type { Outcome } from './outcome'
import type { Point } from './position'

const FIX_MS = 20_000

export function currentPosition(): Promise<Outcome<Point>> {
  return new Promise((resolve) => {
    if (!navigator.geolocation) return resolve({ state: 'unavailable' })
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => {
        const [longitude, latitude] = gcoord.transform(
          [coords.longitude, coords.latitude],
          gcoord.WGS84,
          gcoord.GCJ02,
        )
        resolve({ state: 'done', value: { longitude, latitude } })
      },
      ({ code, PERMISSION_DENIED, message }) =>
        resolve({ state: code === PERMISSION_DENIED ? 'refused' : 'failed', reason: message }),
      { timeout: FIX_MS },
    )
  })
}
