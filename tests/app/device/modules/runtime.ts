import type { Device, Failed } from '../device'

/** The app as the system runs it, and the way from it to other apps. */
export const runtime = (device: Device) => ({
  get arguments() {
    return device.link
  },
  innerVersion: '1.9.9',
  launcher: 'default',
  channel: '',
  setBadgeNumber() {},
  quit: () => device.handOver('home'),
  openURL: (address: string) => device.handOver('browser', address),
  openDocument(path: string, _options: unknown, then: () => void, failed: Failed) {
    // An iPhone takes the path for an address, which has no Chinese letters.
    if (device.os === 'iOS' && /[^ -~]/.test(path)) return device.answer(failed, { code: -1, message: '文件不存在' })
    device.handOver('reader', path)
    device.answer(then)
  },
  install(path: string, _options: unknown, then: () => void) {
    device.handOver('installer', path)
    device.answer(then)
  },
})
