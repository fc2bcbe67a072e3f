import { config } from '@/config'
import { done, unavailable, type Outcome } from './outcome'
import type { Place } from './systemMap'

export async function openSystemMap({ longitude, latitude, name }: Place): Promise<Outcome> {
  if (!config.MAP_PAGE_URL) return unavailable
  window.open(`${config.MAP_PAGE_URL}?position=${longitude},${latitude}&name=${encodeURIComponent(name)}`, '_blank', 'noopener')
  return done(undefined)
}
