import type { Device } from '../device'
import type { Consent } from '../user'

const permissions: Record<string, Consent> = {
  ACCESS_FINE_LOCATION: 'position',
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

type JavaObject = Record<string, (...values: unknown[]) => unknown>

/** Java as the app calls it: objects with methods, by their names. */
export function android(device: Device) {
  const appPackage = 'net.velmora.app'
  const activity = {
    checkSelfPermission: (name: string) => (device.user.stateOf(permissionOf(name)) === 'authorized' ? 0 : -1),
    getPackageName: () => appPackage,
    getWindow: () => ({
      addFlags: () => (device.isSecret = true),
      clearFlags: () => (device.isSecret = false),
    }),
    getPackageManager: () => ({ getPackageArchiveInfo: () => ({ packageName: appPackage }) }),
    registerReceiver() {},
    unregisterReceiver() {},
  }
  return {
    runtimeMainActivity: () => activity,
    invoke: (object: JavaObject, method: string, ...values: unknown[]) => object[method]!(...values),
    getAttribute: (object: Record<string, unknown>, name: string) => object[name],
    newObject: () => ({ addDataScheme() {} }),
    implements: (_interface: string, methods: JavaObject) => methods,

    requestPermissions(names: string[], then: (answer: Permissions) => void) {
      const granted = names.filter((name) => device.user.allows(permissionOf(name)))
      const deniedAlways = names.filter((name) => !granted.includes(name))
      device.answer(then, { granted, deniedPresent: [], deniedAlways })
    },
  }
}
