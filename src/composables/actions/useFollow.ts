import { ref } from 'vue'
import { api } from '@/api'
import { track } from '@/api/track'
import type { Id } from '@/api/types/values'
import { requireLogin } from '@/app/session'
import { toast } from '@/screen/feedback'
import { noteWork } from '@/screen/loading'
import { useStatusStore } from '@/store/status'

const REST_MS = 1000

interface Options {
  /** Names of the events; an empty one is left out. */
  follow?: string
  unfollow?: string
  /** Says nothing of the first company that the member follows. */
  quietFirst?: boolean
}

/** Follows a company, or no longer; one request at a time, and a moment's rest after each. */
export function useFollow({ follow = 'favorite_company', unfollow = 'cancel_follow', quietFirst = true }: Options = {}) {
  const store = useStatusStore()
  const busy = ref(false)

  /** Resolves to whether the member follows it now; to nothing when that hasn't changed. */
  async function toggle(id: Id, isFollowed: boolean): Promise<boolean | undefined> {
    if (busy.value || !requireLogin()) return
    busy.value = true
    try {
      await noteWork((isFollowed ? api.company.removecollection : api.company.addcollection).post({ id }))
    } finally {
      setTimeout(() => (busy.value = false), REST_MS)
    }
    const event_name = isFollowed ? unfollow : follow
    if (event_name) track({ event_name, visit_time: Date.now(), en_eid: id })
    if (isFollowed) {
      store.reduceNum()
      toast('取消关注成功')
    } else {
      if (store.followNum || !quietFirst) toast('关注成功')
      store.plusNum()
    }
    return !isFollowed
  }

  return { busy, toggle }
}
