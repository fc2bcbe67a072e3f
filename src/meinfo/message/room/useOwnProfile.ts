import { reactive } from 'vue'
import { askChat, chatUserId } from '@/app/chat'
import { whenChanged } from '@/composables/records/useChanges'
import type { Room } from './conversation'
import { useRoomPart, type Messages } from './useMessages'

/** How the member appears in this conversation; a group knows them by their name there. */
export function useOwnProfile(messages: Messages, { isGroup, id: groupID }: Room) {
  const own = reactive({ avatar: '', name: '' })

  async function load() {
    const { avatar, nick } = await askChat((chat) => chat.getMyProfile())
    Object.assign(own, { avatar, name: nick })
    if (!isGroup) return
    const { memberList } = await askChat((chat) => chat.getGroupMemberProfile({ groupID, userIDList: [chatUserId()] }))
    own.name = memberList[0]?.nameCard || nick
  }

  const reload = useRoomPart(messages, load)
  if (isGroup) whenChanged('groups', reload)
  return own
}
