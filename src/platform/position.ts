import { chinesePoint } from './chinesePoint'
import { attempt, within, type Outcome } from './outcome'

/** A point on Chinese maps (GCJ-02). */
export interface Point {
  longitude: number
  latitude: number
}

const FIX_MS = 20_000

export async function currentPosition(): Promise<Outcome<Point>> {
  // The system's own positioning, which the manifest asks for, refuses any other type.
  const fix = await attempt(() => within(FIX_MS, uni.getLocation({ type: 'wgs84' })))
  if (fix.state === 'done') return { state: 'done', value: chinesePoint(fix.value) }
  const refused = uni.getAppAuthorizeSetting().locationAuthorized === 'denied'
  return refused ? { ...fix, state: 'refused' } : fix
}
