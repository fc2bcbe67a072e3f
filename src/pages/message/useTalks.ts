import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { api } from '@/api'
import { together } from '@/api/failure'
import { askChat } from '@/app/chat'
import { hearChanges } from '@/app/chatEvents'
import { logins } from '@/app/session'
import { useRecord, useSideRecord } from '@/composables/records/useRecord'
import { useStatusStore } from '@/store/status'
import { newestFirst, talksOf } from './talks'

/** Changes that come together load the list once. */
const BUNDLE_MS = 100

/** The chat list, kept up to date while the page is in sight, and the groups to join. */
export function useTalks() {
  const { recountChats } = useStatusStore()
  /** The groups to join change seldom: not every change asks for them. */
  let wantsGroups = false

  const talks = useRecord(
    async () => {
      const [{ conversationList }, { groupList }] = await together([
        askChat((chat) => chat.getConversationList()),
        askChat((chat) => chat.getGroupList()),
      ])
      return talksOf(conversationList, groupList)
    },
    () => {
      // The client tells of new counts a moment later.
      recountChats()
      if (wantsGroups) joinable.renew()
      wantsGroups = false
    },
  )

  const joinable = useSideRecord(async () => {
    const joined = (talks.data ?? []).filter(({ isGroup }) => isGroup).map(({ conversationID }) => conversationID.slice(5))
    const { result } = await api.index.get_all_group.get({ InGroupIds: joined.join() })
    return newestFirst(result || [])
  })

  function load() {
    wantsGroups = true
    return talks.renew()
  }

  let visible = false
  let waiting = false
  function follow() {
    if (waiting || !visible) return
    waiting = true
    setTimeout(() => {
      waiting = false
      if (visible) talks.renew()
    }, BUNDLE_MS)
  }
  const stopHearing = hearChanges(follow)

  // Another member sees nothing of the one before.
  watch(logins, () => {
    talks.data = undefined
    joinable.data = undefined
  })

  onShow(() => (visible = true))
  onHide(() => (visible = false))
  onUnload(stopHearing)

  return { talks, joinable, load }
}
