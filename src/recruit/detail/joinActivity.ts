import { api } from '@/api'
import { isLoggedIn } from '@/app/session'

/** Counts a visit towards an activity of the member; a page never notices whether it did. */
export function joinActivity(activity_id: number) {
  if (isLoggedIn()) api.me.activity_join({ activity_id }).catch(() => {})
}
