import { attempt, within, type Outcome } from './outcome'

/** A point on Chinese maps (GCJ-02). */
export interface Point {
  longitude: number
  latitude: number
}

const FIX_MS = 20_000

export async function currentPosition(): Promise<Outcome<Point>> {
  const fix = await attempt(() => within(FIX_MS, uni.getLocation({ type: 'gcj02' })))
  if (fix.state === 'done') {
    const { longitude, latitude } = fix.value
    return { state: 'done', value: { longitude, latitude } }
  }
  const refused = uni.getAppAuthorizeSetting().locationAuthorized === 'denied'
  return refused ? { ...fix, state: 'refused' } : fix
}
