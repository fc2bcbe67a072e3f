import { appendFileSync, mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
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
type PickedUp = (request: number, result: number, data: unknown) => void

const PICKED = -1
/** What the user picks in the file manager. */
const document = { name: '招标文件.pdf', text: '%PDF-1.4' }

/** Java as the app calls it: objects and classes with methods, by their names. */
export function android(device: Device) {
  const java = <Methods extends object>(name: string, methods: Methods) => known(name, methods, device.faults.add)
  const appPackage = 'net.velmora.app'

  const cursor = java('Cursor', { moveToFirst() {}, getColumnIndex: () => 0, getString: () => document.name, close() {} })
  const resolver = java('ContentResolver', {
    query: () => cursor,
    openInputStream: () => java('InputStream', { text: document.text, close() {} }),
  })
  const activity = java('Activity', {
    onActivityResult: undefined as PickedUp | undefined,
    checkSelfPermission: (name: string) => (device.user.stateOf(permissionOf(name)) === 'authorized' ? 0 : -1),
    getContentResolver: () => resolver,
    getPackageName: () => appPackage,
    getWindow: () => java('Window', { addFlags: () => (device.isSecret = true), clearFlags: () => (device.isSecret = false) }),
    getPackageManager: () => java('PackageManager', { getPackageArchiveInfo: () => ({ packageName: appPackage }) }),
    registerReceiver() {},
    unregisterReceiver() {},
    startActivityForResult(_intent: object, request: number) {
      const picked = java('Intent', { getClipData: () => null, getData: () => 'content://files/1' })
      device.answer(() => activity.onActivityResult?.(request, PICKED, picked))
    },
  }) as { onActivityResult?: PickedUp }

  const classes: Record<string, (...values: never[]) => object> = {
    'android.content.Intent': () => ({ setType() {}, addCategory() {}, putExtra() {} }),
    'android.content.IntentFilter': () => ({ addDataScheme() {} }),
    'java.io.File': (path: string) => ({
      path,
      getParentFile: () => java('File', { mkdirs: () => mkdirSync(dirname(path), { recursive: true }) }),
    }),
    'java.io.FileOutputStream': ({ path }: { path: string }) => ({ getChannel: () => java('FileChannel', channelTo(path)), close() {} }),
  }
  const statics: Record<string, JavaObject> = {
    'java.nio.channels.Channels': { newChannel: (stream: object) => stream },
  }

  /** Moves what the source still holds, and tells how much that was. */
  const channelTo = (path: string) => ({
    transferFrom({ text }: { text: string }, at: number, most: number) {
      const part = Buffer.from(text).subarray(at, at + most)
      appendFileSync(path, part)
      return part.length
    },
  })

  return {
    runtimeMainActivity: () => activity,
    invoke(target: JavaObject | string, method: string, ...values: never[]) {
      const methods = typeof target === 'string' ? java(target, statics[target] ?? {}) : target
      return methods[method]!(...values)
    },
    getAttribute: (object: Record<string, unknown>, name: string) => object[name],
    newObject: (name: string, ...values: never[]) => java(name, classes[name]?.(...values) ?? {}),
    implements: (_interface: string, methods: JavaObject) => methods,

    requestPermissions(names: string[], then: (answer: Permissions) => void) {
      const granted = names.filter((name) => device.user.allows(permissionOf(name)))
      const deniedPresent = names.filter((name) => device.user.putOff.includes(permissionOf(name)))
      const deniedAlways = names.filter((name) => ![...granted, ...deniedPresent].includes(name))
      device.answer(then, { granted, deniedPresent, deniedAlways })
    },
  }
}
