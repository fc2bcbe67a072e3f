import { buildWhenStale } from '../scripts/build'

/** Walks run against the built app, unless APP_URL names a running one. */
export default function setup() {
  if (!process.env.APP_URL) buildWhenStale()
}
