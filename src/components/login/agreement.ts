import type { Route } from '@/navigation/routes'

/** A document that somebody agrees to. */
export interface Agreement {
  title: string
  route: Route
  query: Record<string, string | number>
}
