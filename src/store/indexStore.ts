import { defineStore } from 'pinia'
import { ref } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import { index as notices } from '@/api/endpoints/indexGroup'
import { request } from '@/api/request'
import { chatClient } from '@/platform/chat'
import { setBadge } from '@/platform/screen'
import { readStored } from '@/utils/storage'
import { persisted } from './persisted'

/** What the member came for: 1 find work, 2 hire workers, 3 find subcontracts. */
export type RoleNumber = 1 | 2 | 3

async function countUnread() {
  try {
    const client = await chatClient()
    const { method, path } = notices.get_no_read_total
    const { result } = await request(method, path, {}, { background: true })
    // Counted last: of recounts that overlap, none brings back an older number.
    const chats = client.isReady() ? client.getTotalUnreadMessageCount() : 0
    return { chats, notices: (result?.pt_total ?? 0) + (result?.sy_total ?? 0) }
  } catch (error) {
    console.log('消息数更新失败:', (error as Error).message)
    return { chats: 0, notices: 0 }
  }
}

export const useIndexStore = defineStore('index', () => {
  const recruitId = persisted('recruitId', 1)
  const isNet = persisted('isNet', false)

  /** The enterprise id of the member's office, false without one. */
  const isOffice = persisted('isOffice', false)
  const officeNum = ref(0)

  const followNum = ref(0)
  const isChangeFollowNum = ref(0)

  /** Unread chat messages, and all unread messages together. */
  const imMesNum = ref(0)
  const mesNum = ref(0)

  /** Shows placeholders in place of pages that an app store's check must not see. */
  const wx_check = ref(false)
  const isShowPushRoot = ref(false)

  /** Takes the answer of `office.index_`, or false for no office. */
  function set_isOffice(answer: ApiResponse | false) {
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

  /** Recounts the unread messages. */
  async function setImMesNum() {
    const token = readStored('token')
    const { chats, notices } = token ? await countUnread() : { chats: 0, notices: 0 }
    if (readStored('token') !== token) return
    imMesNum.value = chats
    mesNum.value = chats + notices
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
  }
})
