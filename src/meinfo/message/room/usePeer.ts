import { computed, onScopeDispose, reactive, ref } from 'vue'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import { askChat } from '@/app/chat'
import { hearChanges } from '@/app/chatEvents'
import { befriend } from '@/app/friends'
import { TYPES } from '@/platform/chatClient'
import type { Room } from './conversation'
import { useRoomPart, type Messages } from './useMessages'

/** The other member of a chat, and how this one keeps the conversation. */
export function usePeer(messages: Messages, { conversationID, id }: Room, isPinned: boolean) {
  const nick = ref<string>()
  const remark = ref('')
  const pinned = ref(isPinned)
  const muted = ref(false)
  const name = computed(() => remark.value || nick.value || (nick.value === undefined ? '' : '用户'))

  async function load() {
    const { conversation } = await askChat((chat) => chat.getConversationProfile(conversationID))
    nick.value = conversation.userProfile?.nick ?? ''
    remark.value = conversation.remark
    pinned.value = conversation.isPinned
    muted.value = conversation.messageRemindType === TYPES.MSG_REMIND_ACPT_NOT_NOTE
  }

  async function enter() {
    await load()
    const [page_name, page_id] = ['聊天室_单聊', 'message/room/room']
    track({ event_name: 'page_view', page_name, page_id, visit_time: Date.now(), chatUserName: name.value })
  }

  useRoomPart(messages, enter)
  // The member may change it on another device.
  onScopeDispose(hearChanges(() => quietly(load())))

  /** Without a name the member is called as they call themselves. Resolves to whether the name holds already. */
  async function rename(given: string) {
    const wanted = given || nick.value || ''
    const { friendList } = await askChat((chat) => chat.getFriendProfile({ userIDList: [id] }))
    // Nobody else can be given a name.
    if (friendList.length) await askChat((chat) => chat.updateFriend({ userID: id, remark: wanted }))
    else if (!(await befriend(id, wanted))) return false
    remark.value = wanted
    return true
  }

  const pin = (isPinned: boolean) => askChat((chat) => chat.pinConversation({ conversationID, isPinned }))
  const mute = (isMuted: boolean) =>
    askChat((chat) =>
      chat.setMessageRemindType({
        userIDList: [id],
        messageRemindType: isMuted ? TYPES.MSG_REMIND_ACPT_NOT_NOTE : TYPES.MSG_REMIND_ACPT_AND_NOTE,
      }),
    )

  return reactive({ name, nick, remark, pinned, muted, rename, pin, mute })
}

export type Peer = ReturnType<typeof usePeer>
