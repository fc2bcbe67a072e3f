import { defineStore } from 'pinia'
import { ref } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import { background } from '@/api/platform'
import type { OfficeAccess } from '@/api/types/office'
import { chatClient } from '@/platform/chat'
import { PLATFORM_CHAT } from '@/platform/chatClient'
import { setBadge } from '@/platform/screen'
import { readStored } from '@/storage/storage'
import { ofLogin, persisted } from './persisted'

/** What the member came for: 1 find work, 2 hire workers, 3 find subcontracts. */
export type RoleNumber = 1 | 2 | 3

async function askNotices() {
  const { result } = await background.index.get_no_read_total.get()
  return (result?.pt_total ?? 0) + (result?.sy_total ?? 0)
}

async function countChats() {
  const client = await chatClient()
  if (!client.isReady()) return 0
  // The platform's own messages have no row in the list of chats, and so they count for nothing.
  const { data } = await client.getConversationList([PLATFORM_CHAT])
  const { unreadCount = 0 } = data.conversationList[0] ?? {}
  if (unreadCount) client.setMessageRead({ conversationID: PLATFORM_CHAT }).catch(() => {})
  return client.getTotalUnreadMessageCount() - unreadCount
}

/** Nothing when the notices, or the chats, can't be counted. */
async function countUnread(notices: Promise<number>) {
  try {
    const told = await notices
    // Counted last: of recounts that overlap, none brings back an older number.
    const chats = await countChats()
    return { chats, all: chats + told }
  } catch (error) {
    console.log('消息数更新失败:', (error as Error).message)
  }
}

export const useStatusStore = defineStore('index', () => {
  const recruitId = persisted('recruitId', 1)
  const isNet = persisted('isNet', false)

  /** The enterprise id of the member's office, false without one. */
  const isOffice = persisted('isOffice', false)
  const officeNum = ofLogin(0)

  const followNum = ofLogin(0)
  const isChangeFollowNum = ref(0)

  /** Unread chat messages, and all unread messages together. */
  const imMesNum = ref(0)
  const mesNum = ref(0)

  /** Shows placeholders in place of pages that an app store's check must not see. */
  const wx_check = ref(false)
  const isShowPushRoot = ref(false)

  /** Takes the answer of `office.index_`, or false for no office. */
  function set_isOffice(answer: ApiResponse<Partial<OfficeAccess>> | false) {
    if (answer && answer.result?.can_see_app) {
      isOffice.value = answer.result.current_info?.eid ?? false
      officeNum.value = answer.result.index_daiban ?? 0
    } else {
      isOffice.value = false
    }
  }

  function setFollowNum(count: number) {
    followNum.value = count
  }

  function plusNum() {
    followNum.value++
  }

  function reduceNum() {
    followNum.value--
  }

  function openPushRoot(show: boolean) {
    isShowPushRoot.value = show
  }

  function setRecruitId(role: RoleNumber) {
    recruitId.value = role
  }

  /** The unread notices, as the platform was last asked for them. */
  let notices: Promise<number> | undefined

  /** Recounts the unread messages. */
  function setImMesNum() {
    notices = undefined
    return recountChats()
  }

  /** Recounts the chats, and asks for the notices only while they are unknown. */
  async function recountChats() {
    const token = readStored('token')
    const asked = token ? (notices ??= askNotices()) : undefined
    const unread = asked && (await countUnread(asked))
    if (asked !== notices || readStored('token') !== token) return
    if (!unread) notices = undefined
    imMesNum.value = unread?.chats ?? 0
    mesNum.value = unread?.all ?? 0
    setBadge(mesNum.value)
  }

  return {
    recruitId,
    isNet,
    isOffice,
    officeNum,
    followNum,
    isChangeFollowNum,
    imMesNum,
    mesNum,
    wx_check,
    isShowPushRoot,
    set_isOffice,
    setFollowNum,
    plusNum,
    reduceNum,
    openPushRoot,
    setRecruitId,
    setImMesNum,
    recountChats,
  }
})
