import { watch } from 'vue'
import { quietly } from '@/api/failure'
import { bindSpread, loadSite } from '@/mall/site'
import { followOtherTabs } from '@/platform/otherTabs'
import { onNoticeTapped } from '@/platform/push'
import { untilQuiet } from '@/platform/quiet'
import { lockPortrait } from '@/platform/screen'
import { forgetOldChats, removeStored } from '@/storage/storage'
import { isReplaced } from '@/storage/user'
import { useLocStore } from '@/store/loc'
import { useStatusStore } from '@/store/status'
import { refreshAreas } from './areas'
import { readyChat } from './chat'
import { followLinks } from './deepLink'
import { afterFirstScreen } from './firstScreen'
import { endNotices } from './leaveChat'
import { findNetwork } from './network'
import { openNotice } from './notices'
import { isLoggedIn } from './session'
import { beginVisit } from './visit'

/** Once-per-run notices of the job board, the place where the last run was, and the chat room that it ended in. */
const keysOfLastRun = ['locMes', 'locCityId', 'showOut', 'imRoomId'] as const

export function launch(query: Record<string, string> = {}) {
  followLinks()
  onNoticeTapped((notice) => openNotice(notice.data))
  // The store keeps the last run's place until a new one is found.
  useLocStore()
  removeStored(...keysOfLastRun)
  lockPortrait()
  followOtherTabs(isReplaced)
  beginVisit()
  connect(query.spid)
}

/** What the first screen doesn't need comes after it. */
async function connect(spid?: string) {
  await findNetwork()
  await afterFirstScreen()
  quietly<unknown>(isLoggedIn() ? readyChat() : endNotices())
  const status = useStatusStore()
  status.setImMesNum()
  // Without a network nothing could be counted.
  watch(
    () => status.isNet,
    (isNet) => isNet && status.setImMesNum(),
  )
  loadSite()
  if (spid) bindSpread(spid)
  // The tree is large. Who needs it sooner loads it.
  await untilQuiet()
  quietly(refreshAreas())
  forgetOldChats()
}
