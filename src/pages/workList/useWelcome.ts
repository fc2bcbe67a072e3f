import { reactive } from 'vue'
import { api } from '@/api'
import type { Blacklisting } from '@/api/types/complaints'
import type { MemberResume } from '@/api/types/resume'
import { isLoggedIn } from '@/app/session'
import { PUSH, requestAppPermission } from '@/platform/permission'
import { readStored, writeStored } from '@/storage/storage'
import { useStatusStore } from '@/store/status'

/** What the board tells a member unasked: one thing at a time, most of it once a launch. */
export function useWelcome(offerRewards: () => Promise<boolean | undefined>) {
  const store = useStatusStore()
  const notices = reactive({
    blocked: null as Blacklisting | null,
    askForPush: false,
    expired: false,
    /** The member may not publish a post. */
    noBenefit: false,
  })

  async function welcome(resume: MemberResume | null) {
    const appeal = isLoggedIn() && (await api.me.appeal_info()).result
    notices.blocked = appeal && Object.keys(appeal).length ? appeal : null
    if (notices.blocked || !isLoggedIn() || (await offerRewards())) return

    if ((await requestAppPermission({ permissionID: PUSH, checkOnly: true })) === 1) store.openPushRoot(false)
    else notices.askForPush = store.isShowPushRoot

    if (resume?.member_resume_id && !resume.member_resume_status && !readStored('showOut')) {
      writeStored('showOut', 1)
      notices.expired = true
    }
  }

  /** A blocked member stays blocked. */
  function dismiss(notice: Exclude<keyof typeof notices, 'blocked'>) {
    notices[notice] = false
    if (notice === 'askForPush') store.openPushRoot(false)
  }

  return { notices, welcome, dismiss }
}
