import { config } from '@/config'
import { chinesePoint } from './chinesePoint'
import { attempt, within, type Outcome } from './outcome'

/** A point on Chinese maps (GCJ-02). */
export interface Point {
  longitude: number
  latitude: number
}

const FIX_MS = 20_000

export async function currentPosition(): Promise<Outcome<Point>> {
  // Older Android phones have no positioning of their own. The map's service and the system each know one type alone.
  const isOfMap = config.MAP_POSITIONS && uni.getSystemInfoSync().osName === 'android'
  const fix = await attempt(() => within(FIX_MS, uni.getLocation({ type: isOfMap ? 'gcj02' : 'wgs84' })))
  if (fix.state === 'done') return { state: 'done', value: isOfMap ? fix.value : chinesePoint(fix.value) }
  const refused = uni.getAppAuthorizeSetting().locationAuthorized === 'denied'
  return refused ? { ...fix, state: 'refused' } : fix
}
