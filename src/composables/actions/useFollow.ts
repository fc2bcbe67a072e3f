import { api } from '@/api'
import { track } from '@/api/track'
import type { Id } from '@/api/types/values'
import { requireLogin } from '@/app/session'
import { toast } from '@/screen/feedback'
import { useStatusStore } from '@/store/status'
import { useToggle } from './useToggle'

interface Options {
  /** Names of the events; an empty one is left out. */
  follow?: string
  unfollow?: string
  /** Says nothing of the first company that the member follows. */
  quietFirst?: boolean
}

/** Follows a company, or no longer, as any toggle. */
export function useFollow({ follow = 'favorite_company', unfollow = 'cancel_follow', quietFirst = true }: Options = {}) {
  const store = useStatusStore()
  const toggle = useToggle({ restMs: 1000 })

  function tell(id: Id, on: boolean) {
    const event_name = on ? follow : unfollow
    if (event_name) track({ event_name, visit_time: Date.now(), en_eid: id })
    if (!on) toast('取消关注成功')
    else if (store.followNum || !quietFirst) toast('关注成功')
    if (on) store.plusNum()
    else store.reduceNum()
  }

  return async function toggleFollow(id: Id, on: boolean, show: (on: boolean) => void) {
    const send = () => (on ? api.company.addcollection : api.company.removecollection).post({ id })
    const isDone = requireLogin() && (await toggle(id, on, show, send))
    if (isDone) tell(id, on)
    return isDone
  }
}
