import { computed, reactive, ref } from 'vue'
import { track } from '@/api/track'
import { askChat } from '@/app/chat'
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

  async function loadNames() {
    const { conversation } = await askChat((chat) => chat.getConversationProfile(conversationID))
    nick.value = conversation.userProfile?.nick ?? ''
    const { friendList } = await askChat((chat) => chat.getFriendProfile({ userIDList: [id] }))
    remark.value = friendList[0]?.remark ?? ''
    const [page_name, page_id] = ['聊天室_单聊', 'message/room/room']
    track({ event_name: 'page_view', page_name, page_id, visit_time: Date.now(), chatUserName: name.value })
  }

  async function loadSwitches() {
    const { conversationList } = await askChat((chat) => chat.getConversationList([conversationID]))
    const [conversation] = conversationList
    if (!conversation) return
    pinned.value = Boolean(conversation.isPinned)
    muted.value = conversation.messageRemindType === TYPES.MSG_REMIND_ACPT_NOT_NOTE
  }

  useRoomPart(messages, loadNames)
  useRoomPart(messages, loadSwitches)

  /** Without a name the member is called as they call themselves. */
  async function rename(given: string) {
    const wanted = given || nick.value || ''
    await askChat((chat) => chat.updateFriend({ userID: id, remark: wanted }))
    remark.value = wanted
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
