import { watch } from 'vue'
import { quietly } from '@/api/failure'
import { followOtherTabs } from '@/platform/otherTabs'
import { lockPortrait } from '@/platform/screen'
import { onNoticeTapped } from '@/platform/push'
import { untilQuiet } from '@/platform/quiet'
import { bindSpread, loadSite } from '@/mall/site'
import { useIndexStore } from '@/store/indexStore'
import { useLocStore } from '@/store/loc'
import { removeStored } from '@/utils/storage'
import { refreshAreas } from './areas'
import { readyChat } from './chat'
import { followLinks } from './deepLink'
import { afterFirstScreen } from './firstScreen'
import { findNetwork } from './network'
import { openNotice } from './notices'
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
  followOtherTabs('member_id')
  beginVisit()
  connect(query.spid)
}

/** What the first screen doesn't need comes after it. */
async function connect(spid?: string) {
  await findNetwork()
  await afterFirstScreen()
  quietly(readyChat())
  const index = useIndexStore()
  index.setImMesNum()
  // Without a network nothing could be counted.
  watch(
    () => index.isNet,
    (isNet) => isNet && index.setImMesNum(),
  )
  loadSite()
  if (spid) bindSpread(spid)
  // The tree is large. Who needs it sooner loads it.
  await untilQuiet()
  quietly(refreshAreas())
}
