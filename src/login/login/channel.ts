import { loginDevice } from '@/app/device'
import { askAttributionPermission, hasAttribution, installChannel, startAttribution } from '@/platform/attribution'
import { READ_PHONE_STATE, requestAppPermission } from '@/platform/permission'
import { readStored, writeStored } from '@/storage/storage'

const REFUSED = 2
const ASKED = '1'

/** Finds out on Android which channel the install came through; a user who says no is never asked again. */
export async function readInstallChannel() {
  const asked = readStored('showPermission')
  if (!hasAttribution() || loginDevice() === 'ios' || asked === REFUSED) return
  if ((await requestAppPermission({ permissionID: READ_PHONE_STATE })) !== 1) {
    writeStored('showPermission', REFUSED)
    return
  }
  const started = await startAttribution()
  if (started.state === 'done' && !started.value && asked !== ASKED) {
    writeStored('showPermission', ASKED)
    askAttributionPermission()
  }
  const channel = await installChannel()
  writeStored('dyChannel', channel.state === 'done' ? channel.value : '')
}
