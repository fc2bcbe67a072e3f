import { done, unavailable, type Outcome } from './outcome'
import type { Place } from './systemMap'

const page = import.meta.env.VITE_MAP_PAGE_URL as string | undefined

export async function openSystemMap({ longitude, latitude, name }: Place): Promise<Outcome> {
  if (!page) return unavailable
  window.open(`${page}?position=${longitude},${latitude}&name=${encodeURIComponent(name)}`, '_blank', 'noopener')
  return done(undefined)
}
