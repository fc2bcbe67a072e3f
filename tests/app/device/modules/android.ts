import type { Device } from '../device'
import { known } from '../known'
import type { Consent } from '../user'

const permissions: Record<string, Consent> = {
  ACCESS_FINE_LOCATION: 'position',
  ACCESS_COARSE_LOCATION: 'position',
  CAMERA: 'camera',
  READ_EXTERNAL_STORAGE: 'album',
  WRITE_EXTERNAL_STORAGE: 'album',
  READ_PHONE_STATE: 'calls',
  RECORD_AUDIO: 'microphone',
}

const permissionOf = (name: string) => permissions[name.replace('android.permission.', '')]!

interface Permissions {
  granted: string[]
  deniedPresent: string[]
  deniedAlways: string[]
}

type JavaObject = Record<string, (...values: never[]) => unknown>

/** Java as the app calls it: objects and classes with methods, by their names. */
export function android(device: Device) {
  const java = <Methods extends object>(name: string, methods: Methods) => known(name, methods, device.faults.add)
  const appPackage = 'net.velmora.app'

  const activity = java('Activity', {
    checkSelfPermission: (name: string) => (device.user.stateOf(permissionOf(name)) === 'authorized' ? 0 : -1),
    getPackageName: () => appPackage,
    getPackageManager: () => java('PackageManager', { getPackageArchiveInfo: () => ({ packageName: appPackage }) }),
    registerReceiver() {},
    unregisterReceiver() {},
  })

  const classes: Record<string, object> = {
    'android.content.IntentFilter': { addDataScheme() {} },
  }

  return {
    runtimeMainActivity: () => activity,
    invoke: (target: JavaObject, method: string, ...values: never[]) => target[method]!(...values),
    getAttribute: (object: Record<string, unknown>, name: string) => object[name],
    newObject: (name: string) => java(name, classes[name] ?? {}),
    implements: (_interface: string, methods: JavaObject) => methods,

    requestPermissions(names: string[], then: (answer: Permissions) => void) {
      const granted = names.filter((name) => device.user.allows(permissionOf(name)))
      const deniedPresent = names.filter((name) => device.user.putOff.includes(permissionOf(name)))
      const deniedAlways = names.filter((name) => ![...granted, ...deniedPresent].includes(name))
      device.answer(then, { granted, deniedPresent, deniedAlways })
    },
  }
}
