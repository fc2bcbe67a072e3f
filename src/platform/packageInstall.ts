import { java } from './native'
import { attempt, type Outcome } from './outcome'

const PACKAGE_ADDED = 'android.intent.action.PACKAGE_ADDED'

/**
 * Installs a new version of this very app: another name is refused here, another signer by the system.
 * The framework would take script of any origin from other kinds of files.
 */
export async function installPackage(path: string): Promise<Outcome> {
  if (!/\.apk$/i.test(path) || !isOwnPackage(path)) return { state: 'refused', reason: 'foreign package' }
  return attempt(
    () =>
      new Promise<void>((resolve, reject) => {
        plus.runtime.install(path, {}, () => resolve(), reject)
      }),
  )
}

function isOwnPackage(path: string) {
  try {
    const activity = plus.android.runtimeMainActivity()
    const manager = java(activity, 'getPackageManager')
    const offered = java(manager, 'getPackageArchiveInfo', plus.io.convertLocalFileSystemURL(path), 0)
    return plus.android.getAttribute(offered, 'packageName') === java(activity, 'getPackageName')
  } catch {
    return false
  }
}

/** Tells when the system has installed this app's package; gives what ends the watch. */
export function onInstalled(listener: () => void) {
  const activity = plus.android.runtimeMainActivity()
  const receiver = plus.android.implements('io.dcloud.feature.internal.reflect.BroadcastReceiver', {
    onReceive(_context: unknown, intent: unknown) {
      const name = java(java(intent, 'getData'), 'getSchemeSpecificPart')
      if (name === java(activity, 'getPackageName')) listener()
    },
  })
  const filter = plus.android.newObject('android.content.IntentFilter', PACKAGE_ADDED)
  java(filter, 'addDataScheme', 'package')
  java(activity, 'registerReceiver', receiver, filter)
  return () => void java(activity, 'unregisterReceiver', receiver)
}
