import { versionCode, versionName } from '../../../../src/manifest.json'
import type { Device } from '../device'
import type { Consent } from '../user'
import { size } from './hardware'

const settings: [name: string, consent: Consent][] = [
  ['location', 'position'],
  ['camera', 'camera'],
  ['album', 'album'],
  ['microphone', 'microphone'],
  ['notification', 'notices'],
]

/** What the system says about itself and about the app. */
export const system = (device: Device) => ({
  getLanguage: () => 'zh-CN',
  getSystemInfoSync: () => ({
    osName: device.os.toLowerCase(),
    osVersion: device.osVersion,
    osLanguage: 'zh-CN',
    osTheme: 'light',
    deviceBrand: 'velmora',
    deviceModel: 'Test',
    deviceId: 'test',
    deviceType: 'phone',
    deviceOrientation: 'portrait',
    devicePixelRatio: size.scale,
    appVersion: versionName,
    appVersionCode: versionCode,
    uniPlatform: 'app',
  }),
  getAppAuthorizeSetting: () => ({
    ...Object.fromEntries(settings.map(([name, consent]) => [`${name}Authorized`, device.user.stateOf(consent)])),
    // Android has no such setting.
    ...(device.os === 'Android' && { albumAuthorized: 'undefined' }),
    // An iPhone tells it only to apps with the framework's own push service.
    ...(device.os === 'iOS' && !('Push' in device.manifest.permissions) && { notificationAuthorized: 'config error' }),
  }),
  openAppAuthorizeSetting(then: (result: { type: string }) => void) {
    device.handOver('settings')
    device.answer(then, { type: 'success' })
  },
})
