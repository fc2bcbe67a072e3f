import { api } from '@/api'
import { quietly } from '@/api/failure'
import { isLoggedIn } from '@/app/session'

/** Counts a visit towards an activity of the member; a page never notices whether it did. */
export function joinActivity(activity_id: number) {
  if (isLoggedIn()) quietly(api.me.activity_join({ activity_id }))
}
