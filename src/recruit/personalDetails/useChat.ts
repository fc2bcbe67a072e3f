import { computed, ref, type Ref } from 'vue'
import { api } from '@/api'
import { takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import { befriend } from '@/app/friends'
import { isLoggedIn, requireLogin } from '@/app/session'
import { goBack, noteTopPage, openPage } from '@/navigation/navigate'
import { TYPES } from '@/platform/chatClient'
import { toast } from '@/screen/feedback'
import type { ShownResume } from './resumeTexts'

async function hasAccount(im_account: string) {
  const { result } = await api.index.check_im_account.post({ im_account })
  return result?.AccountStatus === 'Imported'
}

/** The way from a resume to a chat with its owner; `fromChat` when the page was opened from that chat. */
export function useChat(detail: Ref<ShownResume | undefined>, fromChat: () => boolean) {
  /** The resume whose owner can be written to. */
  const reachable = ref<number>()
  const opening = ref(false)
  const shownId = () => detail.value?.resume.member_resume_id
  const canChat = computed(() => Boolean(reachable.value) && reachable.value === shownId())

  /** Asks whether the owner of the resume on display has a chat account; guests learn it after their login. */
  async function check_im() {
    const { member_resume_id, im_account } = detail.value!.resume
    const exists = Boolean(im_account) && (!isLoggedIn() || (await hasAccount(im_account)))
    if (shownId() === member_resume_id) reachable.value = exists ? member_resume_id : undefined
    return exists
  }

  async function sendChat() {
    if (!requireLogin() || opening.value) return
    if (fromChat()) return goBack()
    const { resume, userID } = detail.value!
    const { member_resume_id } = resume
    opening.value = true
    const isOnTop = noteTopPage()
    try {
      if (!canChat.value && !(await check_im())) return toast('对方还没有开通在线聊天')
      track({ event_name: 'message_online', visit_time: Date.now(), job_resume_id: member_resume_id })
      await api.index.create_relation.post({ To_member_resume_id: member_resume_id })
      const peer = String(userID || resume.im_account)
      // A friend request that can't be sent doesn't keep anybody from writing.
      const mayWrite = await befriend(peer).catch((error) => Boolean(takeFailure(error)))
      if (mayWrite && isOnTop()) {
        openPage('meinfo/message/room/room', { pageId: `C2C${peer}`, type: TYPES.CONV_C2C, power: 'boss' })
      }
    } finally {
      opening.value = false
    }
  }

  return {
    canChat,
    opening,
    sendChat,
    check_im,
  }
}
